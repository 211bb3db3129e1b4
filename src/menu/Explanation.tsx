import { type ReactNode, useState } from 'react';
import { VStack } from '../design-system/layout/VStack';
import { Link } from '../design-system/text/Link';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';

interface ExplanationProps {
  title?: string;
  /** Of the first paragraph while the others are hidden; without it all of it shows */
  firstLines?: number;
  /** The first one always shows */
  paragraphs: readonly ReactNode[];
  showMore: string;
  showLess: string;
}

/** A text that begins with its first paragraph, and goes on when asked. */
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
