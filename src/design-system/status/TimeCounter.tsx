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
  /** Called once a second from the expiry on, for as long as the counter shows */
  onExpired?: () => void;
  hideHours?: boolean;
};

const { lightGray, error } = theme.color;

const twoDigits = (count: number) => String(count).padStart(2, '0');

export function TimeCounter({ expirationTimestamp, variant = 'h5', onExpired, hideHours, ...props }: TimeCounterProps) {
  const { hours, minutes, seconds, diff } = useCounter(expirationTimestamp);

  // The clock alone decides when: an owner that renders again for each call would else be called without end
  const tellExpired = useEffectEvent(() => onExpired?.());
  useEffect(() => {
    if (diff <= 0) tellExpired();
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
