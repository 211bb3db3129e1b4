/*
 * Keeps its children mounted in one `CoverableView` and, while `isShown`, adds a dimmed layer with
 * a loader as a sibling after them. As only the layer comes and goes, the screens below keep their
 * state when the cover opens or closes.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { Typography } from '../../design-system/text/Typography';
import { globalStyles } from '../../design-system/theme/globalStyles';
import { t } from '../../i18n/translate';
import { CoverableView } from '../../platform/modal/CoverableView';

/** Screens that are dimmed and out of reach while `isShown`. */
export const ConnectingCover = ({ isShown, children }: PropsWithChildren<{ isShown: boolean }>) => (
  <>
    <CoverableView isCovered={isShown} style={globalStyles.flex}>
      {children}
    </CoverableView>
    {isShown && (
      <View testID="connecting-backdrop" style={[StyleSheet.absoluteFill, styles.dim]}>
        <View style={styles.content}>
          <ZolvantLoader />
          <Typography variant="body3">{t('NavigationContainer.connecting')}...</Typography>
        </View>
      </View>
    )}
  </>
);

/**
 * The layer fills the parent without taking part in its layout, and `zIndex` keeps it above
 * siblings with a lower one.
 */
const styles = StyleSheet.create({
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.65)', zIndex: 997 },
  content: { flex: 1, paddingTop: 60, gap: 8, alignItems: 'center', justifyContent: 'center' },
});
