import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

type Props = {
  col1Label?: string;
  col2Label?: string;
  col3Label?: string;
  col1Style?: StyleProp<TextStyle>;
  col2Style?: StyleProp<ViewStyle>;
  col3Style?: StyleProp<ViewStyle>;
};

/** The column titles of a table of legs. */
export const BlockTradeLegsHeaderRow = (props: Props) => (
  <HStack style={styles.row}>
    <View style={styles.name}>
      <Title text={props.col1Label} style={props.col1Style} />
    </View>
    <View style={[styles.figure, props.col2Style]}>
      <Title text={props.col2Label} />
    </View>
    <View style={[styles.figure, props.col3Style]}>
      <Title text={props.col3Label} />
    </View>
  </HStack>
);

const Title = ({ text, style }: { text?: string; style?: StyleProp<TextStyle> }) =>
  text ? (
    <Typography variant="body4" color={theme.color.lightGray[200]} style={style}>
      {text}
    </Typography>
  ) : null;

const styles = StyleSheet.create({
  row: { paddingTop: 8 },
  name: { flex: 2 },
  figure: { flex: 1, alignItems: 'flex-end' },
});
