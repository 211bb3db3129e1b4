import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import type { BlurEvent, FocusEvent } from 'react-native';
import { Input, type InputProps } from '../inputs/Input';

/**
 * The text field for use inside a sheet, which makes room for the keyboard while the field has the focus. It doesn't
 * for a field with an `onFocus` or `onBlur` of its own.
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
