/*
 * Contains errors thrown while the children render. React first calls `getDerivedStateFromError`,
 * which switches `render` to the message, and then `componentDidCatch`, which reports the error.
 * The retry button clears the flag and renders the children again. Errors in event handlers or
 * promises don't get here.
 */
import { Component, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { reportError } from '../../errors/reportError';
import { t } from '../../i18n/translate';

/** Catches the errors of one screen, so that the others keep working, and lets the user try again. */
export class ScreenBoundary extends Component<PropsWithChildren, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  /**
   * Runs during rendering, so it must stay free of side effects; reporting waits for
   * `componentDidCatch`.
   */
  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    reportError('A screen failed', error);
  }

  override render() {
    // The message takes the place of the failed children, so a retry mounts them with fresh state.
    // If they throw again, the message returns.
    if (!this.state.hasFailed) return this.props.children;
    return (
      <VStack space={3} alignItems="center" justifyContent="center" style={styles.screen} testID="failed-screen">
        <Typography variant="body1">{t('ScreenBoundary.failed')}</Typography>
        <Button variant="secondary" onPress={() => this.setState({ hasFailed: false })} testID="failed-screen-retry">
          {t('ScreenBoundary.retry')}
        </Button>
      </VStack>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: theme.color.darkGray[200] } });
