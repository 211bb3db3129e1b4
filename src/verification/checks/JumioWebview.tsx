/*
 * Shows a web page in a sheet with its own header and watches the addresses that the page visits.
 * An address that passes `isSuccess` leads to `onSuccess`, but the sheet doesn't close itself
 * then: the parent has to turn `isOpen` off. The header isn't given a callback and closes the
 * sheet through the sheet stack, so the parent learns of it through `onDismiss`.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { useSheetStack } from '../../design-system/sheet/presentedSheet';
import { useNavigationBarHeight } from '../../design-system/sheet/useSheetBottomPadding';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { WebView } from '../../platform/web-view/WebView';

interface JumioWebviewProps {
  /**
   * The callers pass the hook's `pageUrl`, which keeps its last value after `isOpen` has turned
   * false.
   */
  url: string;
  isOpen: boolean;
  title: string;
  /** Called when the vendor's page reports a finished check. */
  onSuccess?: () => void;
  /** Called when the user closes the page or leaves its screen. */
  onDismiss: () => void;
}

/**
 * Both parts must occur, in any position but with exactly this case. An address with
 * `verification_success` and another transaction status doesn't count.
 */
const isSuccess = (address: string) =>
  address.includes('verification_success') && address.includes('transactionStatus=SUCCESS');

/** The page of the identity check's vendor, in a sheet that only its close button closes. */
export function JumioWebview({ url, isOpen, title, onSuccess, onDismiss }: JumioWebviewProps) {
  // The buttons of the page are at its end
  const marginBottom = useNavigationBarHeight();
  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={onDismiss}
      aria-label={title}
      withContainer={false}
      snapPoints={['93%']}
      handleComponent={null}
      enablePanDownToClose={false}
      enableContentPanningGesture={false}
      disableBackdropPress
    >
      <Header title={title} />
      <WebView
        url={url}
        title={title}
        isPrivate
        mayLeave
        canRecord
        onAddress={(address) => {
          // Several matching addresses call `onSuccess` several times, so it must bear repetition,
          // as `finish` does by setting the same state again. `ProofOfResidence` passes no
          // `onSuccess`, and a match changes nothing there.
          if (isSuccess(address)) onSuccess?.();
        }}
        style={[styles.page, { marginBottom }]}
        testID="vendor-page"
      />
    </BottomSheet>
  );
}

function Header({ title }: { title: string }) {
  const { closeTopMost } = useSheetStack();
  return (
    <View style={styles.header}>
      <Typography variant="h6" numberOfLines={1} style={styles.title}>
        {title}
      </Typography>
      <Pressable
        role="button"
        aria-label={t('BottomSheetHeader.close')}
        biggerHitbox
        touchHeight={48}
        onPress={closeTopMost}
        testID="sheet-close"
        style={styles.close}
      >
        <Icon name="close" size={16} color={theme.color.lightGray[80]} />
      </Pressable>
    </View>
  );
}

/**
 * Shared by the header and the page, so that both parts of the sheet have the same background.
 */
const fill = theme.color.darkGray[100];

/**
 * The header's side padding keeps a long title clear of the close button: the icon starts 16 from
 * the right edge and is 16 wide, so it ends at 32, within the 48 that are left free.
 */
const styles = StyleSheet.create({
  header: {
    height: 50,
    justifyContent: 'center',
    paddingHorizontal: 48,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: fill,
  },
  title: { textAlign: 'center' },
  close: { position: 'absolute', right: 16 },
  page: { flex: 1, backgroundColor: fill },
});
