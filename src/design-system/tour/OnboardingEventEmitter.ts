import type { OnboardingComponentIds } from './OnboardingComponentIds';

export const OnboardingEventEmitterActions = {
  REGISTER_COMPONENT: 'REGISTER_COMPONENT',
  UNREGISTER_COMPONENT: 'UNREGISTER_COMPONENT',
} as const;
type Action = keyof typeof OnboardingEventEmitterActions;

type EventName = `${Action}-${OnboardingComponentIds}`;

/** The tour and its targets talk over it, without knowing each other. */
export class OnboardingEventEmitter {
  private readonly listeners = new Map<EventName, Set<() => void>>();
  private latest: EventName | undefined;

  /** Returns what ends the listening. A target that comes late hears that it is asked for. */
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
