import type { NetworkInterfaceInfo } from 'node:os';
import { expect, test } from 'vitest';
import { lanIpv4Addresses } from './lanAddresses';

const at = (address: string, mac = '4c:1d:96:00:00:01', internal = false) =>
  [{ address, mac, internal, family: 'IPv4' }] as NetworkInterfaceInfo[];

test.each([
  [
    'Windows',
    {
      'vEthernet (WSL)': at('172.29.16.1', '00:15:5d:1a:2b:3c'),
      'Ethernet 3': at('192.168.56.1', '0a:00:27:00:00:0f'),
      'Local Area Connection* 10': at('169.254.3.7'),
      'Loopback Pseudo-Interface 1': at('127.0.0.1', '00:00:00:00:00:00', true),
      'Wi-Fi': at('192.168.1.20'),
    },
    '192.168.1.20',
  ],
  [
    'macOS',
    { bridge100: at('192.168.64.1'), utun4: at('10.8.0.2'), en0: at('10.0.1.5') },
    '10.0.1.5',
  ],
  ['Linux', { docker0: at('172.17.0.1'), wlp3s0: at('192.168.0.9') }, '192.168.0.9'],
  [
    'a system in another language',
    { 'vEthernet (x)': at('172.1.1.1'), LAN: at('10.1.1.1') },
    '10.1.1.1',
  ],
])('on %s the network that tablets are on comes first', (_system, interfaces, first) => {
  const addresses = lanIpv4Addresses(interfaces);
  expect(addresses[0]).toBe(first);
  expect(addresses).toHaveLength(
    Object.values(interfaces)
      .flat()
      .filter(({ internal }) => !internal).length,
  );
});
