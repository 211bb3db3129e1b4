import { Typography } from '../../design-system/text/Typography';
import { dayjs } from '../../platform/dates/dayjs';
import type { LogEntry } from './logger';

export function LogItem({ date, message }: LogEntry) {
  return (
    <Typography variant="body4" selectable>
      {`${dayjs(date).format('HH:mm:ss.SSS')} | ${message}`}
    </Typography>
  );
}
