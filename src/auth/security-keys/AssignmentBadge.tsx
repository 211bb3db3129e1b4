/*
 * Shows a label as helper text in a badge; a missing label becomes an empty string.
 */
import { Badge } from '../../design-system/status/Badge';

export const AssignmentBadge = ({ label = '' }: { label?: string }) => (
  <Badge label={label} labelProps={{ variant: 'helperText' }} />
);
