/** Calls back when another page of the app has changed a setting. Returns the way to stop. */
export function onChangeInOtherTab(listener: () => void): () => void {
  const listen = ({ key }: StorageEvent) => {
    if (!key || key.startsWith('mmkv.default\\')) listener();
  };
  window.addEventListener('storage', listen);
  return () => window.removeEventListener('storage', listen);
}
