/*
 * Registers the steps as last in line, so other listeners with steps get a press first.
 */
import { useBrowserBackButton } from './useBrowserBackButton';

export function useScreensBackButton(steps: number, goBack: () => void): void {
  useBrowserBackButton(steps, goBack, true);
}
