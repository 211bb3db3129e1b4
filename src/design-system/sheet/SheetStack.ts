import type { ReactNode } from 'react';

/** The content of a sheet, and what can close it. */
export interface SheetContent {
  readonly element: ReactNode;
  /** Read by screen readers when the sheet opens */
  readonly name?: string;
  /** Blocks everything below the sheet */
  readonly isModal: boolean;
  /** Ignores the user while a request is running */
  readonly isBusy: boolean;
  readonly closesOnBack: boolean;
  readonly closesOnEscape: boolean;
  /** Has the default frame, which may have been prepared */
  readonly hasUsualFrame?: boolean;
}

export interface PresentedSheet extends SheetContent {
  readonly id: number;
  /** Is sliding away and ignores touches */
  readonly isLeaving: boolean;
  /** An invisible, empty frame, prepared for the next sheet with the default frame */
  readonly isSpare: boolean;
  readonly onGone: () => void;
}

const SPARE = {
  isModal: false,
  isBusy: false,
  closesOnBack: false,
  closesOnEscape: false,
  isLeaving: false,
  isSpare: true,
  onGone: () => {},
};

/**
 * The sheets on screen, the topmost last. A sheet that is opened again is a new one, even while the old one slides
 * away.
 */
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

  /**
   * Adds an empty frame, which the next sheet with the default frame takes over. Returns a function that removes it if
   * no sheet has.
   */
  prepare(element: ReactNode): () => void {
    const id = ++this.lastId;
    this.set([...this.sheets, { ...SPARE, element, id }]);
    return () => {
      if (this.sheets.some((sheet) => sheet.id === id && sheet.isSpare)) this.remove(id);
    };
  }

  /** `onGone` is called once, when the sheet has left the screen. */
  open(content: SheetContent, onGone: () => void): number {
    const spare = content.hasUsualFrame ? this.sheets.find(({ isSpare }) => isSpare) : undefined;
    const id = spare?.id ?? ++this.lastId;
    const others = this.sheets.filter((sheet) => sheet !== spare);
    this.set([...others, { ...content, id, isLeaving: false, isSpare: false, onGone }]);
    return id;
  }

  update(id: number, content: SheetContent): void {
    this.change(id, content);
  }

  close(id: number): void {
    // The frame reports each closing, also one that started here
    if (this.sheets.some((sheet) => sheet.id === id && !sheet.isLeaving)) this.change(id, { isLeaving: true });
  }

  readonly closeTopMost = () => {
    this.closeIf(this.sheets.findLast(({ isLeaving, isSpare }) => !isLeaving && !isSpare));
  };

  readonly pressBack = () => {
    const top = this.sheets.findLast(takesBack);
    this.closeIf(top, top?.closesOnBack);
  };

  readonly pressEscape = () => {
    const top = this.sheets.findLast(takesEscape);
    this.closeIf(top, top?.closesOnEscape);
  };

  /** Called by the sheet when it has slid away. */
  remove(id: number): void {
    const gone = this.sheets.find((sheet) => sheet.id === id);
    if (!gone) return;
    this.set(this.sheets.filter((sheet) => sheet !== gone));
    gone.onGone();
  }

  private closeIf(sheet: PresentedSheet | undefined, mayClose = true): void {
    if (sheet && mayClose && !sheet.isBusy) this.close(sheet.id);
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

/** Whether the sheet blocks what is below it. */
export const isBlocking = ({ isModal, isLeaving }: PresentedSheet) => isModal && !isLeaving;

/** Whether the sheet handles the back button, even if that doesn't close it. */
export const takesBack = (sheet: PresentedSheet) => isBlocking(sheet) || (sheet.closesOnBack && !sheet.isLeaving);
export const takesEscape = (sheet: PresentedSheet) => isBlocking(sheet) || (sheet.closesOnEscape && !sheet.isLeaving);
