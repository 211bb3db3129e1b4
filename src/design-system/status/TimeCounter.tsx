import { type ComponentProps, useEffect, useEffectEvent } from 'react';
import { NestedTextContainer } from '../text/NestedTextContainer';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';
import type { TypographyVariant } from '../theme/typography';
import { useCounter } from './useCounter';

type TimeCounterProps = ComponentProps<typeof NestedTextContainer> & {
  /** ms since the epoch */
  expirationTimestamp: number;
  variant?: TypographyVariant;
  /** Called every second from the expiry on, while the counter runs */
  onExpired?: () => void;
  hideHours?: boolean;
};

const { lightGray, error } = theme.color;

const twoDigits = (count: number) => String(count).padStart(2, '0');

export function TimeCounter({ expirationTimestamp, variant = 'h5', onExpired, hideHours, ...props }: TimeCounterProps) {
  const { hours, minutes, seconds, diff } = useCounter(expirationTimestamp);

  // Only the clock triggers the call: a parent that renders again on each call would cause an endless loop
  const reportExpired = useEffectEvent(() => onExpired?.());
  useEffect(() => {
    if (diff <= 0) reportExpired();
  }, [diff]);

  const isLastMinute = hours === 0 && minutes === 0;
  const running = isLastMinute ? error[200] : lightGray[0];
  return (
    <NestedTextContainer {...props}>
      {!hideHours && (
        <Typography variant={variant} color={lightGray[hours === 0 ? 200 : 0]}>
          {`${twoDigits(hours)}:`}
        </Typography>
      )}
      <Typography variant={variant} color={lightGray[isLastMinute ? 200 : 0]}>
        {`${twoDigits(minutes)}:`}
      </Typography>
      <Typography variant={variant} color={isLastMinute && seconds === 0 ? lightGray[200] : running}>
        {twoDigits(seconds)}
      </Typography>
    </NestedTextContainer>
  );
}
