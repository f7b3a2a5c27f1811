/*
 * Checks the order of addresses against adapter lists as several systems name them. Each row gives
 * a system, its adapters and the address that must come first; the helper `at` fills in an
 * ordinary card and netmask where a row doesn't set them. The lists are passed in, so the computer
 * that runs the tests has no influence.
 */
import type { NetworkInterfaceInfo } from 'node:os';
import { expect, test } from 'vitest';
import { lanIpv4Addresses } from './lanAddresses';

/** Adapters without a network card's address carry packets to one place only: they are tunnels. */
const NO_CARD = '00:00:00:00:00:00';
const HYPER_V = '00:15:5d:1a:2b:3c';

/**
 * The default card matches no virtual maker and the default netmask is no tunnel's, so an adapter
 * with both is ranked by its name and address alone.
 */
const at = (address: string, mac = '4c:1d:96:00:00:01', netmask = '255.255.255.0') =>
  [
    { address, mac, netmask, internal: address === '127.0.0.1', family: 'IPv4' },
  ] as NetworkInterfaceInfo[];

const loopback = { 'Loopback Pseudo-Interface 1': at('127.0.0.1', NO_CARD, '255.0.0.0') };

test.each([
  [
    'Windows',
    {
      'vEthernet (WSL)': at('172.29.16.1', HYPER_V),
      'Ethernet 3': at('192.168.56.1', '0a:00:27:00:00:0f'),
      'Local Area Connection* 10': at('169.254.3.7'),
      ...loopback,
      'Wi-Fi': at('192.168.1.20'),
    },
    '192.168.1.20',
  ],
  [
    'macOS',
    { bridge100: at('192.168.64.1'), utun4: at('10.8.0.2', NO_CARD), en0: at('10.0.1.5') },
    '10.0.1.5',
  ],
  [
    'Linux',
    {
      docker0: at('172.17.0.1', '02:42:9c:00:00:01'),
      tun0: at('10.8.0.6', NO_CARD),
      ppp0: at('10.64.64.64', NO_CARD, '255.255.255.255'),
      wlp3s0: at('192.168.0.9'),
    },
    '192.168.0.9',
  ],
  [
    "Linux with the network on a machine's bridge",
    { wg0: at('10.9.0.2', NO_CARD), virbr0: at('192.168.122.1'), br0: at('192.168.0.9') },
    '192.168.0.9',
  ],
  [
    'a system in another language',
    { 'vEthernet (x)': at('172.17.1.1', HYPER_V), LAN: at('10.1.1.1') },
    '10.1.1.1',
  ],
  [
    'Windows whose network card belongs to a switch of Hyper-V',
    {
      'vEthernet (Default Switch)': at('172.20.0.1', HYPER_V, '255.255.240.0'),
      'VMware Network Adapter VMnet8': at('192.168.80.1', '00:50:56:c0:00:08'),
      'vEthernet (External Switch)': at('192.168.1.20'),
      ...loopback,
    },
    '192.168.1.20',
  ],
  [
    'the same where the switch has a card of its own',
    {
      'vEthernet (WSL)': at('172.29.16.1', HYPER_V, '255.255.240.0'),
      'vEthernet (New Virtual Switch)': at('192.168.1.20', HYPER_V),
    },
    '192.168.1.20',
  ],
  [
    'the same with a private network',
    {
      Tailscale: at('100.101.1.2', NO_CARD, '255.255.255.255'),
      NordLynx: at('10.5.0.2', NO_CARD, '255.255.0.0'),
      'vEthernet (External Switch)': at('192.168.1.20'),
    },
    '192.168.1.20',
  ],
  [
    "German Windows with a tunnel of the pilot's own name",
    { Firma: at('10.20.0.3', NO_CARD), 'LAN-Verbindung': at('192.168.178.20') },
    '192.168.178.20',
  ],
  [
    'French Windows with one that pretends to be a network card',
    {
      'Ethernet 2': at('10.8.0.6', '00:ff:3a:00:00:01'),
      'Ethernet 4': at('10.11.0.7', '00:05:9a:3c:7a:00'),
      'Ethernet 5': at('10.12.0.7', '02:50:41:00:00:01', '255.255.255.255'),
      'Connexion au réseau local': at('192.168.1.20'),
    },
    '192.168.1.20',
  ],
  [
    'Windows with private networks of players',
    {
      'ZeroTier One [8056c2e21c000001]': at('10.147.17.5', '62:d0:6b:00:00:01'),
      'Radmin VPN': at('26.1.2.3', '02:50:9a:00:00:01', '255.0.0.0'),
      Hamachi: at('25.1.2.3', '7a:79:19:00:00:01', '255.0.0.0'),
      'OpenVPN Wintun': at('10.8.0.6', NO_CARD),
      WLAN: at('192.168.1.20'),
    },
    '192.168.1.20',
  ],
])('on %s the network that tablets are on comes first', (_system, interfaces, first) => {
  const addresses = lanIpv4Addresses(interfaces);
  expect(addresses[0]).toBe(first);
  // Unlikely addresses are moved back, not dropped: only internal ones, here the loopback, may be
  // absent.
  expect(addresses).toHaveLength(
    Object.values(interfaces)
      .flat()
      .filter(({ internal }) => !internal).length,
  );
});
