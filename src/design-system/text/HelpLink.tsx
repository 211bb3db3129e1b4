import { buildSettings } from '../../config/buildSettings';
import { openLink } from '../../platform/links/links';
import { Link } from './Link';
import type { TypographyProps } from './Typography';

type HelpLinkProps = TypographyProps & {
  /** Without one it leads to the help centre's home page. */
  article?: string;
};

/** Opens the help centre in the browser. */
export function HelpLink({ article, ...props }: HelpLinkProps) {
  const address = article ? `${buildSettings.helpCentreUrl}/help/${article}` : buildSettings.helpCentreUrl;
  return <Link {...props} onPress={() => void openLink(address)} />;
}
