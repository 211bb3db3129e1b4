/*
 * Puts the button into the navigation options, from where the header renders it.
 */
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '../../i18n/translate';
import { useAppNavigation } from '../../navigation/routes';
import { IconButton } from '../press/IconButton';

/** Adds a refresh button to the screen's header. It is disabled while loading. */
export function useRefreshButton(refresh: () => unknown, isLoading = false): void {
  const navigation = useAppNavigation();
  const latest = useRef(refresh);
  // Runs after every render, so the button calls the newest `refresh` without new options.
  useLayoutEffect(() => {
    latest.current = refresh;
  });
  // `refresh` is left out of the dependencies on purpose: an inline function would set the options
  // again on every render.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <IconButton
          icon="refresh"
          size={22}
          aria-label={t('Header.refresh')}
          biggerHitbox
          touchHeight={48}
          disabled={isLoading}
          onPress={() => void latest.current()}
          style={isLoading && styles.dimmed}
          testID="refresh"
        />
      ),
    });
  }, [navigation, isLoading]);
}

const styles = StyleSheet.create({ dimmed: { opacity: 0.4 } });
