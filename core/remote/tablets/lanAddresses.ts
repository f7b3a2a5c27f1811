import { type NetworkInterfaceInfo, networkInterfaces } from 'node:os';

type Interfaces = NodeJS.Dict<NetworkInterfaceInfo[]>;

/** Adapters that no tablet is on: those of virtual machines, containers and private networks. */
const VIRTUAL_NAME =
  /virtual|vmware|vmnet|vbox|hyper-v|docker|^br-|^bridge|^veth|^virbr|^utun|^tun|^tap|^wg|^zt|tailscale|zerotier|hamachi|nordlynx|openvpn|wireguard|vpn|loopback|bluetooth|^awdl|^llw|\*/i;
/** By the first bytes of the card's address. Tunnels have no card, or that of a VPN's maker. */
const VIRTUAL_CARD = /^(00:00:00:00:00:00|00:05:9a|00:ff|00:50:56|00:15:5d|0a:00:27|02:42)/i;
/** Hyper-V's switches. An external one takes the place of the network card, with all its addresses. */
const SWITCH_NAME = /^vethernet/i;
/** Windows and containers choose their own networks from these. */
const MADE_UP_NETWORK = /^172\.(1[6-9]|2\d|3[01])\./;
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

function rank({ name, mac, netmask, address }: NetworkInterfaceInfo & { name: string }): number {
  // Made up by a computer that no router has answered.
  if (address.startsWith('169.254.')) return 4;
  const isTunnel = netmask === '255.255.255.255';
  const hasVirtualName = VIRTUAL_NAME.test(name) && !SWITCH_NAME.test(name);
  if (isTunnel || hasVirtualName || VIRTUAL_CARD.test(mac)) {
    return MADE_UP_NETWORK.test(address) ? 3 : 2;
  }
  return PHYSICAL_NAME.test(name) ? 0 : 1;
}
