import type { OnboardingComponentIds } from './OnboardingComponentIds';

export const OnboardingEventEmitterActions = {
  REGISTER_COMPONENT: 'REGISTER_COMPONENT',
  UNREGISTER_COMPONENT: 'UNREGISTER_COMPONENT',
} as const;
type Action = keyof typeof OnboardingEventEmitterActions;

type EventName = `${Action}-${OnboardingComponentIds}`;

/** Connects the tour with its targets, which don't know each other. */
export class OnboardingEventEmitter {
  private readonly listeners = new Map<EventName, Set<() => void>>();
  private latest: EventName | undefined;

  /** Returns a function that removes the listener. A target that is added late still gets the latest event. */
  on(action: Action, componentId: OnboardingComponentIds, listener: () => void): () => void {
    const name: EventName = `${action}-${componentId}`;
    const listeners = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, listeners.add(listener));
    if (name === this.latest) listener();
    return () => void listeners.delete(listener);
  }

  emit(action: Action, componentId: OnboardingComponentIds): void {
    this.latest = `${action}-${componentId}`;
    for (const listener of [...(this.listeners.get(this.latest) ?? [])]) listener();
  }
}
