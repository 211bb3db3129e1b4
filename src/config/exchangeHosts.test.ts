/*
 * Checks how the build's `exchangeHost` and the address of the page decide the hosts and the
 * `isInsecure` flag. Each row holds a name, an `exchangeHost`, a page URL and the expected values,
 * and the test body flattens the result into an array to compare it with them.
 */
import { exchangeHosts } from './exchangeHosts';

/**
 * The five hosts differ, so that swapping two of them fails the first row.
 */
const roles = {
  globalDomain: 'a.example',
  apiHost: 'www.a.example',
  asiaHost: 'asia.a.example',
  testHost: 'test.a.example',
  chartHost: 'chart.a.example',
};

test.each([
  [
    'the hosts by role',
    undefined,
    'http://localhost:4600',
    ['a.example', 'www.a.example', 'asia.a.example', 'test.a.example', 'chart.a.example', 'a.example', false],
  ],
  [
    'the host of the page',
    'page',
    'http://localhost:4600',
    [
      'localhost:4600',
      'localhost:4600',
      'asia.localhost:4600',
      'test.localhost:4600',
      'chart.localhost:4600',
      'www.localhost:4600',
      true,
    ],
  ],
  [
    'a secure page',
    'page',
    'https://b.example',
    ['b.example', 'b.example', 'asia.b.example', 'test.b.example', 'chart.b.example', 'www.b.example', false],
  ],
  ['a server on this machine', 'localhost:4600', 'http://x', [...Array(6).fill('localhost:4600'), true]],
  ['a server in the local network', '172.20.10.2:4600', 'http://x', [...Array(6).fill('172.20.10.2:4600'), true]],
  ['a server elsewhere', 'b.example', 'http://x', [...Array(6).fill('b.example'), false]],
])('%s', (_name, exchangeHost, page, expected) => {
  // A `URL` has the `host` and `protocol` that are read from a page. Its `host` includes the port,
  // hence `asia.localhost:4600`.
  const { isInsecure, ...hosts } = exchangeHosts({ ...roles, exchangeHost }, new URL(page));
  // The order has to match the expected arrays: six hosts, then `isInsecure`.
  const { globalDomain, apiHost, asiaHost, testHost, chartHost, siteHost } = hosts;
  expect([globalDomain, apiHost, asiaHost, testHost, chartHost, siteHost, isInsecure]).toEqual(expected);
});
