// The position of a text is the left end of its baseline, that of a picture its top left corner

const exported = {
  // The test network's logo is narrower than its box; the shift puts it on the left edge
  canvasSizes: {
    width: 1200,
    height: 1179,
    footerHeight: 251,
    logoHeight: 72,
    logoWidth: 256,
    testLogoShift: 28,
    corner: 0,
  },
  fontSizes: {
    roiFontSize: 121,
    instrumentNameFontSize: 48,
    labelFontSize: 40,
    pnlFontSize: 48,
    footerFontSize: 48,
    footerFontSize2: 40,
    createdFontSize: 36,
    priceFontSize: 40,
    roiSubtitleFontSize: 48,
  },
  canvasPositions: {
    logo: { x: 71, y: 72 },
    footer: { x: 0, y: 928 },
    instrumentNameText: { x: 71, y: 256 },
    roi: { x: 71, y: 431 },
    pnl: { x: 71, y: 509 },
    entryPriceLabelText: { x: 71, y: 604 },
    entryPriceText: { x: 71, y: 674 },
    markPriceLabelText: { x: 71, y: 762 },
    markPriceText: { x: 71, y: 832 },
    joinText: { x: 71, y: 1048 },
    earnText: { x: 71, y: 1107 },
    createdText: { x: 754, y: 1107 },
    dateText: { x: 950, y: 1107 },
    /** `x` is the gap after the return. */
    roiSubtitle: { x: 24, y: 428 },
  },
};

export type CanvasLayout = typeof exported;

/** The picture that is shared, in pixels. */
export const exportLayout: CanvasLayout = exported;

const previewFonts: CanvasLayout['fontSizes'] = {
  roiFontSize: 40,
  instrumentNameFontSize: 18,
  labelFontSize: 13,
  pnlFontSize: 16,
  footerFontSize: 13,
  footerFontSize2: 13,
  createdFontSize: 13,
  priceFontSize: 16,
  roiSubtitleFontSize: 0,
};

/** The preview in the sheet, for the available width. */
export const getPreviewLayout = (width: number): CanvasLayout => {
  const createdX = (236 * width) / 327;
  return {
    canvasSizes: { width, height: 384, footerHeight: 84, logoHeight: 25, logoWidth: 85, testLogoShift: 8, corner: 18 },
    fontSizes: previewFonts,
    canvasPositions: {
      logo: { x: 24, y: 24 },
      footer: { x: 0, y: 307 },
      instrumentNameText: { x: 24, y: 85 },
      roi: { x: 24, y: 135 },
      pnl: { x: 24, y: 161 },
      entryPriceLabelText: { x: 24, y: 194 },
      entryPriceText: { x: 24, y: 218 },
      markPriceLabelText: { x: 24, y: 247 },
      markPriceText: { x: 24, y: 273 },
      joinText: { x: 24, y: 340 },
      earnText: { x: 24, y: 359 },
      createdText: { x: createdX, y: 340 },
      dateText: { x: createdX, y: 359 },
      roiSubtitle: { x: 0, y: 0 },
    },
  };
};
