import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { useTicker } from '../../live/useTicker';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';

interface InstrumentLinkProps {
  instrumentName: string;
  /** Makes the name a link while the instrument is open for trading */
  onPress?: (instrumentName: string) => void;
}

/** The instrument's name at the top of a sheet about an order or a position. */
export function InstrumentLink({ instrumentName, onPress }: InstrumentLinkProps) {
  const isTraded = useTicker(onPress && instrumentName)?.state === 'open';
  const name = formatInstrumentName(instrumentName);
  if (!onPress || !isTraded) {
    return (
      <Typography variant="h6" style={styles.name}>
        {name}
      </Typography>
    );
  }
  return (
    <Pressable role="link" onPress={() => onPress(instrumentName)} style={styles.name}>
      <HStack space={0.5}>
        <Typography variant="h6" color={theme.color.primary[200]} style={styles.name}>
          {name}
        </Typography>
        <Icon name="arrowRedirect" size={16} color={theme.color.primary[200]} />
      </HStack>
    </Pressable>
  );
}

const styles = StyleSheet.create({ name: { flexShrink: 1 } });
