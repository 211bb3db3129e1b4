import { AccessibilityInfo } from 'react-native';

/**
 * Has the phone's screen reader say a text, even if it has said the same before. iPhones know no live regions, and
 * Android's only speak when their text changes.
 */
export function announce(text: string): void {
  // On iPhones, the first option waits for earlier texts. Without the second, the focus that moves when a sheet closes
  // would cut the text off
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true, priority: 'high' });
}
