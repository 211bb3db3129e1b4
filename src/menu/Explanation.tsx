import { type ReactNode, useState } from 'react';
import { VStack } from '../design-system/layout/VStack';
import { Link } from '../design-system/text/Link';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';

interface ExplanationProps {
  title?: string;
  /** How many lines of the first paragraph show while collapsed; all of them if undefined */
  firstLines?: number;
  /** Only the first one shows while collapsed */
  paragraphs: readonly ReactNode[];
  showMore: string;
  showLess: string;
}

/** A text that shows its first paragraph and expands on request. */
export function Explanation({ title, firstLines, paragraphs, showMore, showLess }: ExplanationProps) {
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <VStack space={1}>
      {title && <Typography variant="h6">{title}</Typography>}
      {(isExpanded ? paragraphs : paragraphs.slice(0, 1)).map((paragraph, index) => (
        <Typography
          // biome-ignore lint/suspicious/noArrayIndexKey: paragraphs never change places
          key={index}
          color={theme.color.lightGray[80]}
          numberOfLines={isExpanded ? undefined : firstLines}
        >
          {paragraph}
        </Typography>
      ))}
      <Link
        variant="body1"
        accessibilityRole="button"
        aria-expanded={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
      >
        {isExpanded ? showLess : showMore}
      </Link>
    </VStack>
  );
}
