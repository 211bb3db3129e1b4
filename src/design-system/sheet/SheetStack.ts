import type { ReactNode } from 'react';

export interface PresentedSheet {
  readonly id: number;
  readonly element: ReactNode;
  /** Slides away and takes no touches any more */
  readonly isLeaving: boolean;
  /** Stays when the phone's back button is pressed */
  readonly isPinned: boolean;
  readonly onGone: () => void;
}

/** The sheets on screen, the top-most last. Each opening is a sheet of its own, also while its forerunner slides away. */
export class SheetStack {
  private sheets: readonly PresentedSheet[] = [];
  private readonly listeners = new Set<() => void>();
  private lastId = 0;

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  readonly getSheets = () => this.sheets;

  /** `onGone` is called once, when the sheet has left the screen. */
  open(element: ReactNode, onGone: () => void): number {
    const id = ++this.lastId;
    this.set([...this.sheets, { id, element, isLeaving: false, isPinned: false, onGone }]);
    return id;
  }

  redraw(id: number, element: ReactNode): void {
    this.change(id, { element });
  }

  close(id: number): void {
    this.change(id, { isLeaving: true });
  }

  setPinned(id: number, isPinned: boolean): void {
    this.change(id, { isPinned });
  }

  readonly closeTopMost = () => {
    const top = this.getTopMost();
    if (top) this.close(top.id);
  };

  readonly pressBack = () => {
    if (!this.getTopMost()?.isPinned) this.closeTopMost();
  };

  /** For the sheet itself, when it has slid away. */
  remove(id: number): void {
    const gone = this.sheets.find((sheet) => sheet.id === id);
    if (!gone) return;
    this.set(this.sheets.filter((sheet) => sheet !== gone));
    gone.onGone();
  }

  private getTopMost(): PresentedSheet | undefined {
    return this.sheets.findLast(({ isLeaving }) => !isLeaving);
  }

  private change(id: number, changes: Partial<PresentedSheet>): void {
    if (!this.sheets.some((sheet) => sheet.id === id)) return;
    this.set(this.sheets.map((sheet) => (sheet.id === id ? { ...sheet, ...changes } : sheet)));
  }

  private set(sheets: readonly PresentedSheet[]): void {
    this.sheets = sheets;
    for (const listener of this.listeners) listener();
  }
}
