/*
 * Provides the three explanatory texts of the reserves screen. Each fills the shared Explanation
 * with translated paragraphs, and two of them set a link to the same article within a sentence.
 */
import { buildSettings } from '../../config/buildSettings';
import { Link } from '../../design-system/text/Link';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';
import { Explanation } from '../Explanation';

/**
 * The path begins with a slash, so newsSiteUrl is expected to end without one.
 */
const openArticle = () => void openLink(`${buildSettings.newsSiteUrl}/exchange-updates/proof-of-reserves/`);

const ArticleLink = () => (
  <Link variant="body1Bold" onPress={openArticle}>
    {t('ProofOfReserves.here')}
  </Link>
);

/**
 * A function and not a constant, so that the texts are translated at rendering and not once when
 * the module loads.
 */
const linkTexts = () => ({ showMore: t('ProofOfReserves.showMore'), showLess: t('ProofOfReserves.showLess') });

export const ReservesInfo = () => (
  <Explanation
    {...linkTexts()}
    firstLines={4}
    paragraphs={[t('ProofOfReserves.reserves1'), t('ProofOfReserves.reserves2'), t('ProofOfReserves.reserves3')]}
  />
);

/**
 * The fragment keeps the link inside its paragraph. The bracket opened before the link is closed
 * in the text after it, so these pieces must change together.
 */
export const LiabilityInfo = () => (
  <Explanation
    {...linkTexts()}
    title={t('ProofOfReserves.liabilityInfoTitle')}
    paragraphs={[
      <>
        {`${t('ProofOfReserves.liabilityInfo1')} (${t('ProofOfReserves.seeList')} `}
        <ArticleLink />
        {`). ${t('ProofOfReserves.liabilityInfo2')}`}
      </>,
      t('ProofOfReserves.liabilityInfo3'),
      t('ProofOfReserves.liabilityInfo4'),
    ]}
  />
);

/**
 * The full stop after the link is a translation of its own, as languages differ in how they end a
 * sentence.
 */
export const DontTrustInfo = () => (
  <Explanation
    {...linkTexts()}
    title={t('ProofOfReserves.dontTrustInfoTitle')}
    firstLines={4}
    paragraphs={[
      t('ProofOfReserves.dontTrust1'),
      <>
        {`${t('ProofOfReserves.dontTrust2')} `}
        <ArticleLink />
        {t('sentence.end')}
      </>,
      t('ProofOfReserves.dontTrust3'),
      t('ProofOfReserves.dontTrust4'),
    ]}
  />
);
