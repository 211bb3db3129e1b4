/*
 * Places the portfolio value, including its value in BTC, in a padded block. Hiding is controlled
 * by the parent, as both props are passed on unchanged.
 */
import { StyleSheet, View } from 'react-native';
import { PortfolioValue } from '../../accounts/PortfolioValue';

type TotalAssetsProps = {
  isSensitiveInfoHidden: boolean;
  /** Called when the user presses the value */
  hideSensitiveInfo: () => void;
};

export const TotalAssets = (props: TotalAssetsProps) => (
  <View style={styles.block}>
    <PortfolioValue withBtcValue {...props} />
  </View>
);

const styles = StyleSheet.create({ block: { paddingHorizontal: 12, paddingVertical: 24 } });
