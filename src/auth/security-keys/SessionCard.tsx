/*
 * Shows one trusted device with its system, browser, key, location and time of authorisation. The
 * card can always be swiped, since `onRemove` is always passed; no rule holds a session back as it
 * can a security key. The removal itself is left to the parent, which receives the device's id.
 */
import type { TrustedDeviceRecord } from '../../api-client/types/security';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { capitalizeFirstLetter } from '../../model/capitalizeFirstLetter';
import { useLocalFormat } from '../../platform/dates/useLocalFormat';
import { LabelledValue } from './LabelledValue';
import { RemovableCard } from './RemovableCard';

/**
 * The id is added by `TrustedSessions`, which takes it from the key that the record is stored
 * under.
 */
export type TrustedSessionRecord = TrustedDeviceRecord & {
  /** The device's id */
  id: string;
};

type SessionCardProps = {
  device: TrustedSessionRecord;
  /** Requires the second factor on that device again. */
  removeSession: (id: string) => Promise<void>;
};

export function SessionCard({ device, removeSession }: SessionCardProps) {
  const formatLocal = useLocalFormat();
  const { id, os, browser, key_name, location, authorized_at } = device;
  // A missing or zero `authorized_at` is shown as "-" instead of being formatted as a date. Other
  // values are shown in local time. The id is part of the test id, so cards with the same system
  // and browser can be told apart.
  return (
    <RemovableCard onRemove={() => removeSession(id)} buttonWidth={90} testID={`TrustedSession.${id}`}>
      <Typography variant="body2SemiBold">{`${capitalizeFirstLetter(os)}, ${capitalizeFirstLetter(browser)}`}</Typography>
      <HorizontalDivider />
      <VStack space={0.5}>
        <LabelledValue label={t('TrustedSessions.keyName')} value={key_name} />
        <LabelledValue label={t('TrustedSessions.location')} value={location} />
        <LabelledValue
          label={t('TrustedSessions.authorisedAt')}
          value={authorized_at ? formatLocal(authorized_at, 'DD MMM YYYY, HH:mm:ss') : '-'}
        />
      </VStack>
    </RemovableCard>
  );
}
