/*
 * Renders one log entry as a single line, local time to the millisecond first; the text is
 * selectable for copying.
 */
import { Typography } from '../../design-system/text/Typography';
import { useLocalFormat } from '../../platform/dates/useLocalFormat';
import type { LogEntry } from './logger';

export function LogItem({ date, message }: LogEntry) {
  const formatLocal = useLocalFormat();
  return (
    <Typography variant="body4" selectable>
      {`${formatLocal(date, 'HH:mm:ss.SSS')} | ${message}`}
    </Typography>
  );
}
