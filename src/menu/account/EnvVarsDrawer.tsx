/*
 * Prints the app's configuration as plain text lines in a bottom sheet. The sheet's owner holds
 * the open state, while the content reads the configuration from context by itself. Each group of
 * values goes through one small component that turns an object into lines of name and value.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';
import { useConfig } from '../../config/ConfigContext';
import { Spacer } from '../../design-system/layout/Spacer';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

interface EnvVarsDrawerProps {
  isOpen: boolean;
  onDismiss: () => void;
}

/** The configuration of the running build, for developers. */
export const EnvVarsDrawer = ({ isOpen, onDismiss }: EnvVarsDrawerProps) => (
  <BottomSheet isOpen={isOpen} onDismiss={onDismiss} title="Environment Variables" withContainer={false}>
    <BottomSheetScrollView showsVerticalScrollIndicator={false} style={styles.list}>
      <Configuration />
      <Spacer />
    </BottomSheetScrollView>
  </BottomSheet>
);

/**
 * The object shorthand in the last group makes the property names the visible labels, so renaming
 * one of those variables also changes the text on the screen.
 */
function Configuration() {
  // The groups are taken out by name and the remaining fields land in config, of which the next
  // line picks five. A new key inside env or featureToggles shows up by itself, whereas a new
  // top-level field has to be added here.
  const { appEnv, zolvantClient, env, featureToggles, ...config } = useConfig();
  const { forceNativeVersionUpdate, publicUrl, globalDomain, appStoreUrl, playStoreUrl } = config;
  return (
    <>
      <Lines values={{ 'App env': appEnv }} />
      <Lines title="Zolvant client" values={zolvantClient} />
      <Lines title="Env" values={env} />
      <Lines title="Feature toggles" values={featureToggles} />
      <Lines values={{ 'Force native version update': forceNativeVersionUpdate }} />
      <Lines values={{ publicUrl, globalDomain, appStoreUrl, playStoreUrl }} />
    </>
  );
}

/**
 * Needs a real object, as Object.entries throws on null or undefined. Single values may be
 * missing: { publicUrl: undefined } gives "publicUrl: -", while false and 0 are printed as they
 * are, because ?? replaces only null and undefined.
 */
const Lines = ({ title, values }: { title?: string; values: object }) => (
  <>
    {title && <Typography variant="subtitle1">{title}</Typography>}
    {Object.entries(values).map(([name, value]) => (
      <Typography key={name} variant="body3">{`${name}: ${value ?? '-'}`}</Typography>
    ))}
  </>
);

const styles = StyleSheet.create({ list: { paddingHorizontal: 24, backgroundColor: theme.color.darkGray[100] } });
