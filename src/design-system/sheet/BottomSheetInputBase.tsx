import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import type { BlurEvent, FocusEvent } from 'react-native';
import { Input, type InputProps } from '../inputs/Input';

/**
 * A text field for sheets, which make room for the keyboard while it has the focus. With a custom `onFocus` or `onBlur`
 * they don't.
 */
export function BottomSheetInputBase(props: InputProps) {
  const { animatedKeyboardState } = useBottomSheetInternal();

  const follow = ({ nativeEvent: { target } }: FocusEvent) => {
    animatedKeyboardState.set((state) => ({ ...state, target }));
  };
  const stopFollowing = ({ nativeEvent }: BlurEvent) => {
    // The next field may have got the focus before this one lost it
    if (animatedKeyboardState.get().target !== nativeEvent.target) return;
    animatedKeyboardState.set((state) => ({ ...state, target: undefined }));
  };

  return <Input onFocus={follow} onBlur={stopFollowing} {...props} />;
}
