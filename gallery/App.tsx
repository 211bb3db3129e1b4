/// <reference types="expo/types/metro-require" />
import { useFonts } from 'expo-font';
import type { ComponentType } from 'react';
import { ScrollView } from '../src/design-system/layout/ScrollView';
import { MenuGroup } from '../src/design-system/menu/MenuGroup';
import { MenuItem } from '../src/design-system/menu/MenuItem';
import { fontFiles } from '../src/design-system/theme/fontFiles';
import { Providers } from './Providers';

// Each file in pages/ exports a page as `Page`
const files = require.context('./pages', false, /\.tsx$/);
const pages = files.keys().map((file) => ({ file, name: file.replace(/^\.\/|\.tsx$/g, '') }));

/** Every component of the design system in its states, for developers. `?page=buttons` opens one page. */
export function AppRoot() {
  const [hasFonts] = useFonts(fontFiles);
  if (!hasFonts) return null;

  const wanted = new URLSearchParams(location.search).get('page');
  const page = pages.find(({ name }) => name === wanted);
  const Page = page && files<{ Page: ComponentType }>(page.file).Page;
  return (
    <Providers>
      {Page ? (
        <Page />
      ) : (
        <ScrollView topInset={2} style={{ padding: 16 }}>
          <MenuGroup title="Gallery">
            {pages.map(({ name }) => (
              <MenuItem key={name} title={name} onPress={() => location.assign(`?page=${name}`)} />
            ))}
          </MenuGroup>
        </ScrollView>
      )}
    </Providers>
  );
}
