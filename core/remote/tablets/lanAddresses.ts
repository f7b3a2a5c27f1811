import { type NetworkInterfaceInfo, networkInterfaces } from 'node:os';

type Interfaces = NodeJS.Dict<NetworkInterfaceInfo[]>;

/** Adapters that no tablet is on: those of virtual machines, containers and private networks. */
const VIRTUAL_NAME =
  /vethernet|virtual|vmware|vmnet|vbox|hyper-v|docker|^br-|^bridge|^veth|^virbr|^utun|^tun|^tap|^wg|^zt|tailscale|zerotier|hamachi|nordlynx|openvpn|wireguard|vpn|loopback|bluetooth|^awdl|^llw|\*/i;
const VIRTUAL_MAKER = /^(00:50:56|00:15:5d|0a:00:27|02:42)/i;
/** Wi-Fi and Ethernet, as Windows, macOS and Linux name them. */
const PHYSICAL_NAME = /^(wi-?fi|wlan|ethernet|en\d|eth|enp|eno|ens|enx|wlp|wlx)/i;

/** This computer's addresses in its networks, the likeliest one for a tablet first. */
export function lanIpv4Addresses(interfaces: Interfaces = networkInterfaces()): string[] {
  return Object.entries(interfaces)
    .flatMap(([name, entries = []]) => entries.map((entry) => ({ name, ...entry })))
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .sort((one, other) => rank(one) - rank(other))
    .map(({ address }) => address);
}

function rank({ name, mac, address }: NetworkInterfaceInfo & { name: string }): number {
  // Made up by a computer that no router has answered.
  if (address.startsWith('169.254.')) return 3;
  if (VIRTUAL_NAME.test(name) || VIRTUAL_MAKER.test(mac)) return 2;
  return PHYSICAL_NAME.test(name) ? 0 : 1;
}
