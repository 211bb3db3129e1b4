/*
 * Shows the sign of every coin in the two icon maps beside plain text, in three text sizes, so
 * that size and baseline can be compared.
 */
import { HStack } from '../../src/design-system/layout/HStack';
import { Typography } from '../../src/design-system/text/Typography';
import { CryptoIcons, CryptoIconsCustom, getCryptoIcon } from '../../src/model/currencies/getCryptoIcon';
import { Sample, Samples } from '../Samples';

/**
 * Merging the maps into one object first lists a code once even if both contain it, which keeps
 * the React keys below unique.
 */
const codes = Object.keys({ ...CryptoIconsCustom, ...CryptoIcons });

export function Page() {
  return (
    <Samples>
      {(['body4', 'body1', 'h6'] as const).map((variant) => (
        <Sample key={variant} title={variant} inRow>
          {codes.map((code) => {
            // The sign is a character of the returned font, so the two have to be used together.
            const { font, icon } = getCryptoIcon(code);
            return (
              <HStack key={code} space={0.5} style={{ width: 120 }}>
                <Typography variant={variant} style={{ fontFamily: font }}>
                  {icon}
                </Typography>
                <Typography variant={variant}>0.25 {code}</Typography>
              </HStack>
            );
          })}
        </Sample>
      ))}
    </Samples>
  );
}
