/*
 * Draws the card of a toast from its data: an icon, up to four rows of text and, with `onClose`, a
 * button. It holds no state and no timer; `AnimatedToast` wraps it, moves it and decides how long
 * it stays. The background comes from `getTint`, while the texts appear according to which fields
 * are filled.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/translate';
import type { ToastData } from '../../store/toasts/ToastData';
import { HStack } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { Icon } from '../press/Icon';
import { Pressable } from '../press/Pressable';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';
import { ToastIcon } from './ToastIcon';

const { success, error, lightGray } = theme.color;

/**
 * Translucent, as they lie over the dark background of `frame`.
 */
const tints = {
  success: 'rgba(7, 182, 110, 0.3)',
  error: 'rgba(245, 54, 97, 0.3)',
  default: 'rgba(91, 97, 110, 0.50)',
};

/**
 * The first rule that matches wins, so the order of the checks matters.
 */
function getTint({ variant, isTrade, orderStatus }: ToastData): string {
  // Before the direction is looked at: an edited sell order stays neutral.
  if (variant === 'edit') return tints.default;
  // A bought trade gets this tint even with the variant "error", since that is checked later.
  if (variant === 'success' || (isTrade && orderStatus === 'buy')) return tints.success;
  if (variant === 'error' || (isTrade && orderStatus === 'sell')) return tints.error;
  // Reached, for example, by "submit" with a direction but without `isTrade`.
  return tints.default;
}

/**
 * `persistent` concerns only how long a toast stays, so `AnimatedToast` takes it out before
 * passing on the rest.
 */
type ToastProps = Omit<ToastData, 'persistent'> & {
  /** Adds a button that closes it. */
  onClose?: () => void;
};

export function Toast({ onClose, ...data }: ToastProps) {
  const { variant, topText, topSubText, bottomText, listItems, orderStatus, isOrderFilled } = data;
  const { price, amount, currency } = data;
  // A system toast shows the translated heading in place of its `topText`, which then appears
  // nowhere.
  const title = variant === 'system' ? t('toast.system') : topText;

  // Price and amount appear only as a pair: "0.1 BTC" and "$67,412.50" read "0.1 BTC at
  // $67,412.50", with the coin's icon before the price if there is a `currency`. A price equal to
  // the translated market price gets no icon. The label for buy or sell depends on `orderStatus`
  // alone, so it also shows where the tint is neutral.
  return (
    <View style={styles.frame}>
      <HStack space={2} style={[styles.content, { backgroundColor: getTint(data) }]}>
        <ToastIcon variant={variant} />
        <VStack style={styles.texts}>
          <View>
            {title ? (
              <Typography variant="helperTextBold" color={lightGray[100]}>
                {title}
              </Typography>
            ) : null}
            {isOrderFilled && (
              <View style={[styles.filled, { backgroundColor: orderStatus === 'buy' ? success[80] : error[80] }]}>
                <Typography variant="helperTextBold">{t('toast.orderfilled')}</Typography>
              </View>
            )}
          </View>
          {topSubText ? <Typography variant="body3Bold">{topSubText}</Typography> : null}
          <HStack>
            {(orderStatus === 'buy' || orderStatus === 'sell') && (
              <View style={[styles.direction, orderStatus === 'buy' ? styles.buy : styles.sell]}>
                <Typography variant="helperTextBold">{t(`toast.direction.${orderStatus}`)}</Typography>
              </View>
            )}
            {price && amount ? (
              <>
                <Typography variant="body3Bold" style={styles.shrinking}>{`${amount} at `}</Typography>
                {currency && price !== t('notification.marketPrice') ? (
                  <Icon name={currency} size={16} style={styles.coin} />
                ) : null}
                <Typography variant="body3Bold" style={[styles.shrinking, styles.price]}>
                  {price}
                </Typography>
              </>
            ) : null}
            {bottomText ? (
              <Typography variant="body3Bold" style={styles.shrinking}>
                {bottomText}
              </Typography>
            ) : null}
          </HStack>
          {listItems?.length ? (
            <Typography variant="body3Bold">{listItems.map((item) => `- ${item}`).join('\n')}</Typography>
          ) : null}
        </VStack>
        {onClose && (
          <Pressable
            role="button"
            aria-label={t('BottomSheetHeader.close')}
            onPress={onClose}
            style={styles.closer}
            testID="toast.close"
          >
            <Icon name="close" size={12} />
          </Pressable>
        )}
      </HStack>
    </View>
  );
}

/**
 * The negative offsets of `filled` and `closer` cancel the padding of `content`, 16 px at the
 * sides and 8 px above and below, so these numbers must change together. The button's 48 px less
 * its margins of 8 px take up 32 px of the row, which with the padding makes the card at least 48
 * px high.
 */
const styles = StyleSheet.create({
  // Almost opaque, to stay readable on phones that can't blur what is below
  frame: { width: '100%', borderRadius: 12, overflow: 'hidden', backgroundColor: 'rgba(20, 21, 25, 0.96)' },
  content: { paddingHorizontal: 16, paddingVertical: 8, borderRadius: 12 },
  texts: { flex: 1 },
  // Fills the card's corner, over its padding
  filled: {
    position: 'absolute',
    right: -16,
    top: -8,
    paddingHorizontal: 16,
    paddingVertical: 2,
    borderBottomStartRadius: 14,
    borderBottomLeftRadius: 20,
  },
  direction: { paddingHorizontal: 4, borderRadius: 16, marginRight: 4 },
  buy: { backgroundColor: success[200] },
  sell: { backgroundColor: error[200] },
  coin: { marginHorizontal: 4 },
  price: { paddingRight: 4 },
  shrinking: { flexShrink: 1 },
  // Fills the card's end, over its padding
  closer: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    minHeight: 48,
    marginVertical: -8,
    marginRight: -16,
  },
});
