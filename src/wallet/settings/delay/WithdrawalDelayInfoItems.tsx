import { VStack } from '../../../design-system/layout/VStack';
import { NestedTextContainer } from '../../../design-system/text/NestedTextContainer';
import { Typography } from '../../../design-system/text/Typography';
import { t } from '../../../i18n/translate';
import { WalletInfoItem } from '../../WalletInfoItem';

/** Explains how long new addresses are blocked. */
export function WithdrawalDelayInfoItems() {
  const items = [
    [
      `${t('WithdrawalDelay.firstItem.part1')} `,
      t('WithdrawalDelay.firstItem.part2'),
      ` ${t('WithdrawalDelay.firstItem.part3')} `,
      t('WithdrawalDelay.firstItem.part4'),
      ` ${t('WithdrawalDelay.firstItem.part5')}`,
    ],
    [t('WithdrawalDelay.secondItem.part1')],
    [
      `${t('WithdrawalDelay.thirdItem.part1')} `,
      t('WithdrawalDelay.thirdItem.part2'),
      `, ${t('WithdrawalDelay.thirdItem.part3')} `,
      t('WithdrawalDelay.thirdItem.part4'),
    ],
    [
      `${t('WithdrawalDelay.fourthItem.part1')} `,
      t('WithdrawalDelay.fourthItem.part2'),
      `, ${t('WithdrawalDelay.fourthItem.part3')} `,
      t('WithdrawalDelay.fourthItem.part4'),
      `, ${t('WithdrawalDelay.fourthItem.part5')}`,
    ],
  ];
  return (
    <VStack>
      {items.map((parts) => (
        <WalletInfoItem
          key={parts.join('')}
          TextComponent={
            <NestedTextContainer>
              {parts.map((part, index) => (
                // Every second part is bold
                <Typography key={part} variant={index % 2 ? 'body1Bold' : 'body1'}>
                  {part}
                </Typography>
              ))}
            </NestedTextContainer>
          }
        />
      ))}
    </VStack>
  );
}
