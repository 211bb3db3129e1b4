import { useEffect } from 'react';
import { announce } from '../../platform/speech/announce';
import { readText } from '../text/readText';
import { Typography, type TypographyProps } from '../text/Typography';
import { theme } from '../theme/theme';

/** What is wrong with a field. Screen readers say it as soon as it appears. */
export function ErrorText({ children, ...props }: TypographyProps) {
  const text = readText(children);
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
  return (
    <Typography variant="body3" color={theme.color.error[200]} role="alert" {...props}>
      {children}
    </Typography>
  );
}
