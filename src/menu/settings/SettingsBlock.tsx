/*
 * Lays out a titled menu group with a note below it, for the settings blocks that need an
 * explanation. The note sits outside the group, so it isn't styled as one of the entries.
 */
import type { ReactNode } from 'react';
import { VStack } from '../../design-system/layout/VStack';
import { MenuGroup } from '../../design-system/menu/MenuGroup';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

interface SettingsBlockProps {
  title: string;
  /** Shown below the entries */
  note: string;
  children: ReactNode;
}

export const SettingsBlock = ({ title, note, children }: SettingsBlockProps) => (
  <VStack space={1}>
    <MenuGroup title={title}>{children}</MenuGroup>
    <Typography variant="body4" color={theme.color.lightGray[200]}>
      {note}
    </Typography>
  </VStack>
);
