/*
 * Picks the icon of a toast by its variant; a missing variant, or one without an entry, gets the
 * cog wheel.
 */
import type { ToastVariant } from '../../store/toasts/ToastData';
import { Icon, type IconName } from '../press/Icon';

const icons: Partial<Record<ToastVariant, IconName>> = {
  confirm: 'tradeConfirmation',
  submit: 'arrowToRightCorner',
  edit: 'edit',
  cancel: 'ban',
  rfq: 'bubbleWithDots',
  error: 'warning',
};

export function ToastIcon({ variant }: { variant?: ToastVariant }) {
  return <Icon name={(variant && icons[variant]) ?? 'cogWheel'} size={20} />;
}
