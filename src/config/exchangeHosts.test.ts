import { exchangeHosts } from './exchangeHosts';

const roles = {
  globalDomain: 'a.example',
  apiHost: 'www.a.example',
  asiaHost: 'asia.a.example',
  testHost: 'test.a.example',
};

test.each([
  [
    'the hosts by role',
    undefined,
    'http://localhost:4600',
    ['a.example', 'www.a.example', 'asia.a.example', 'test.a.example', false],
  ],
  [
    'the host of the page',
    'page',
    'http://localhost:4600',
    ['localhost:4600', 'localhost:4600', 'asia.localhost:4600', 'test.localhost:4600', true],
  ],
  ['a secure page', 'page', 'https://b.example', ['b.example', 'b.example', 'asia.b.example', 'test.b.example', false]],
  ['a server on this machine', 'localhost:4600', 'http://x', [...Array(4).fill('localhost:4600'), true]],
  ['a server elsewhere', 'b.example', 'http://x', [...Array(4).fill('b.example'), false]],
])('%s', (_name, exchangeHost, page, expected) => {
  const hosts = exchangeHosts({ ...roles, exchangeHost }, new URL(page));
  expect([hosts.globalDomain, hosts.apiHost, hosts.asiaHost, hosts.testHost, hosts.isInsecure]).toEqual(expected);
});
