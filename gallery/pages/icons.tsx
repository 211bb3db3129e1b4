/*
 * Lists every icon of the map three times: with its name at the default size, at 48 px in one
 * colour, and at 12 px. The names are read from the map itself, so a new icon appears here without
 * a change to the page.
 */
import { VStack } from '../../src/design-system/layout/VStack';
import { Icon } from '../../src/design-system/press/Icon';
import { Typography } from '../../src/design-system/text/Typography';
import { theme } from '../../src/design-system/theme/theme';
import { iconsMap } from '../../src/icons/iconsMap';
import { Sample, Samples } from '../Samples';

/**
 * The first sample passes two different colours, for top and bottom, so icons that make use of
 * them stand out from the rest.
 */
const { lightGray, error, success } = theme.color;
const names = Object.keys(iconsMap);

export function Page() {
  return (
    <Samples>
      <Sample title="24 px, white" inRow>
        {names.map((name) => (
          <VStack key={name} alignItems="center" space={0.5} style={{ width: 60 }}>
            <Icon name={name} colorTop={success[200]} colorBottom={error[200]} />
            <Typography variant="body5" color={lightGray[200]} numberOfLines={2} style={{ textAlign: 'center' }}>
              {name}
            </Typography>
          </VStack>
        ))}
      </Sample>
      <Sample title="48 px, in a colour" inRow>
        {names.map((name) => (
          <Icon key={name} name={name} size={48} color={theme.color.primary[200]} />
        ))}
      </Sample>
      <Sample title="12 px" inRow>
        {names.map((name) => (
          <Icon key={name} name={name} size={12} />
        ))}
      </Sample>
    </Samples>
  );
}
