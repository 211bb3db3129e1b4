/*
 * Picks the pictures by result and by network: a loss gets the broken glass, and the test network
 * its own logo. `isTestnet` is passed on because the canvas also shifts that logo.
 */
import brokenGlass from '../../assets/sharePnl/broken-glass-background.png';
import footerBackground from '../../assets/sharePnl/footer-background.png';
import background from '../../assets/sharePnl/share-position-background.png';
import { useEnvironment } from '../../config/EnvironmentContext';

/** The images of a shared picture. `logoImage` is an icon's name. */
export function useCanvasImages(isLoss: boolean) {
  const { isTestnet } = useEnvironment();
  return {
    backgroundImage: isLoss ? brokenGlass : background,
    logoImage: isTestnet ? 'zolvantLogoTest' : 'zolvantLogoProd',
    footerBackground,
    isTestnet,
  };
}
