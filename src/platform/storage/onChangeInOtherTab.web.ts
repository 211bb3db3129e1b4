/** Calls back when another tab has changed a setting. Returns a function that stops it. */
export function onChangeInOtherTab(listener: () => void): () => void {
  const listen = ({ key }: StorageEvent) => {
    if (!key || key.startsWith('mmkv.default\\')) listener();
  };
  window.addEventListener('storage', listen);
  return () => window.removeEventListener('storage', listen);
}
