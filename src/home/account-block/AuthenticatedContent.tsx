import { memo } from 'react';
import { MandatoryTfaBanner } from '../../accounts/MandatoryTfaBanner';
import { VStack } from '../../design-system/layout/VStack';
import { PausedWhileCovered } from '../../live/PausedWhileCovered';
import { VerificationBanner } from '../../verification/VerificationBanner';
import { AccountSummaryCardList } from './AccountSummaryCardList';
import { DepositBanner } from './DepositBanner';
import { PortfolioValueBlock } from './PortfolioValueBlock';
import { Trading } from './Trading';

interface AuthenticatedContentProps {
  isAssetsHidden: boolean;
  hideAssets: () => void;
  /** Called with the bottom edge of the portfolio value, in px from the top of the block's parent */
  handleAccountBlockHeight: (edge: number) => void;
  /** Whether the home screen has the focus */
  isFocused: boolean;
}

/** The home screen's content for logged-in users. It doesn't re-render while another screen covers it. */
export const AuthenticatedContent = memo(function AuthenticatedContent({
  isAssetsHidden,
  hideAssets,
  handleAccountBlockHeight,
  isFocused,
}: AuthenticatedContentProps) {
  return (
    <PausedWhileCovered>
      <PortfolioValueBlock
        isSensitiveInfoHidden={isAssetsHidden}
        handleSensitiveInfoToggle={hideAssets}
        setBlockVerticalPosition={handleAccountBlockHeight}
      />
      <VStack space={3}>
        <Trading />
        <VerificationBanner />
        <MandatoryTfaBanner />
        {isFocused && <DepositBanner />}
      </VStack>
      <AccountSummaryCardList isSensitiveInfoHidden={isAssetsHidden} />
    </PausedWhileCovered>
  );
});
