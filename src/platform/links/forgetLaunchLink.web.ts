/** The link is the page's address, which a reload opens again. */
export function forgetLaunchLink(): void {
  const address = new URL(window.location.href);
  for (const name of ['action', 'code']) address.searchParams.delete(name);
  window.history.replaceState(window.history.state, '', address);
}
