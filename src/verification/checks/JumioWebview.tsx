import { StyleSheet } from 'react-native';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { theme } from '../../design-system/theme/theme';
import { WebView } from '../../platform/web-view/WebView';

interface JumioWebviewProps {
  url: string;
  isOpen: boolean;
  title: string;
  /** Called when the vendor's page has led back from a finished check. */
  onSuccess?: () => void;
  /** Called when the user has closed the page, or when its screen has gone out of view. */
  onDismiss: () => void;
}

const isSuccess = (address: string) =>
  address.includes('verification_success') && address.includes('transactionStatus=SUCCESS');

/** The vendor's page, which only its close button takes away. */
export function JumioWebview({ url, isOpen, title, onSuccess, onDismiss }: JumioWebviewProps) {
  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={onDismiss}
      title={title}
      withHeaderCloseButton
      withContainer={false}
      snapPoints={['93%']}
      handleComponent={null}
      enablePanDownToClose={false}
      enableContentPanningGesture={false}
      disableBackdropPress
    >
      <WebView
        url={url}
        title={title}
        isPrivate
        mayLeave
        canRecord
        onAddress={(address) => {
          if (isSuccess(address)) onSuccess?.();
        }}
        style={styles.page}
        testID="vendor-page"
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: theme.color.darkGray[100] } });
