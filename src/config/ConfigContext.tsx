import { createContext, type PropsWithChildren, useContext } from 'react';
import type { AppConfig } from './createConfig';

const ConfigContext = createContext<AppConfig | null>(null);

export function ConfigProvider({ config, children }: PropsWithChildren<{ config: AppConfig }>) {
  return <ConfigContext.Provider value={config}>{children}</ConfigContext.Provider>;
}

export function useConfig(): AppConfig {
  const config = useContext(ConfigContext);
  if (!config) throw new Error('useConfig should be used within ConfigProvider');
  return config;
}
