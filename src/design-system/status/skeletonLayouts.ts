import { Dimensions, type ViewStyle } from 'react-native';

/** A node without children shows as a grey shape; one with children only lays them out. Sizes are px. */
export type SkeletonNode = Pick<
  ViewStyle,
  | 'height'
  | 'borderRadius'
  | 'marginLeft'
  | 'marginRight'
  | 'marginTop'
  | 'marginBottom'
  | 'marginHorizontal'
  | 'marginVertical'
  | 'flexDirection'
  | 'justifyContent'
  | 'alignItems'
  | 'rowGap'
> & { width?: number | 'auto'; children?: SkeletonLayout };

export type SkeletonLayout = SkeletonNode[];

const windowWidth = Dimensions.get('window').width;

export const SKELETON_PORTFOLIO_VALUE_LAYOUT: SkeletonNode = { width: 160, height: 40, borderRadius: 16 };

export const SKELETON_ACCOUNT_SUMMARY_HEADER_LAYOUT: SkeletonNode = {
  flexDirection: 'row',
  justifyContent: 'space-between',
  width: windowWidth - 32,
  children: [
    { width: 120, height: 20 },
    { width: 80, height: 20 },
  ],
};

export const SKELETON_ACCOUNT_SUMMARY_ITEM_LAYOUT: SkeletonNode = {
  width: windowWidth - 32,
  height: 65,
  marginHorizontal: 16,
  borderRadius: 16,
};

// The app doesn't use the layouts below.

const repeat = (count: number, node: SkeletonNode): SkeletonLayout => Array.from({ length: count }, () => node);

export const SKELETON_HEADER_TAB_LAYOUT: SkeletonNode = { width: 60, height: 24, marginRight: 24 };

export const SKELETON_HEADER_TABS_LAYOUT: SkeletonNode = {
  flexDirection: 'row',
  marginLeft: 16,
  marginBottom: 16,
  children: repeat(3, SKELETON_HEADER_TAB_LAYOUT),
};

export const SKELETON_EXPIRY_TAB_LAYOUT: SkeletonNode = { width: 80, height: 36, marginRight: 4 };

export const SKELETON_EXPIRY_TABS_LAYOUT: SkeletonNode = {
  flexDirection: 'row',
  justifyContent: 'space-around',
  rowGap: 2,
  marginVertical: 2,
  children: repeat(4, SKELETON_EXPIRY_TAB_LAYOUT),
};

export const SKELETON_CURRENCY_FILTER_LAYOUT: SkeletonNode = { width: 100, height: 36, marginRight: 20 };

export const SKELETON_HEADER_FILTERS_LAYOUT: SkeletonNode = {
  flexDirection: 'row',
  alignItems: 'center',
  marginLeft: 16,
  children: [SKELETON_CURRENCY_FILTER_LAYOUT, SKELETON_EXPIRY_TABS_LAYOUT],
};

export const SKELETON_LIST_HEADER_ITEM_LAYOUT: SkeletonNode = { width: 60, height: 15, marginRight: 12 };

export const SKELETON_SEARCH_BAR_LAYOUT: SkeletonNode = {
  width: 'auto',
  height: 36,
  marginHorizontal: 16,
  marginTop: 12,
};

export const SKELETON_LIST_HEADER_LAYOUT: SkeletonNode = {
  flexDirection: 'row',
  marginTop: 12,
  marginHorizontal: 16,
  children: repeat(3, SKELETON_LIST_HEADER_ITEM_LAYOUT),
};

export const SKELETON_LIST_ITEM_LAYOUT: SkeletonNode = {
  flexDirection: 'row',
  justifyContent: 'space-between',
  alignItems: 'center',
  height: 73,
  marginHorizontal: 16,
  children: [
    {
      flexDirection: 'row',
      alignItems: 'center',
      children: [
        { width: 24, height: 24, borderRadius: 50, marginRight: 12 },
        {
          children: [
            { width: 150, height: 20, marginBottom: 4 },
            { width: 120, height: 20 },
          ],
        },
      ],
    },
    { width: 80, height: 20 },
  ],
};

export const SKELETON_DEFAULT_LIST_LAYOUT: SkeletonLayout = [
  SKELETON_HEADER_TABS_LAYOUT,
  SKELETON_HEADER_FILTERS_LAYOUT,
  SKELETON_SEARCH_BAR_LAYOUT,
  SKELETON_LIST_HEADER_LAYOUT,
  ...repeat(10, SKELETON_LIST_ITEM_LAYOUT),
];

const optionCell = (upperWidth: number, lowerWidth: number): SkeletonNode => ({
  width: 136,
  height: 47,
  marginLeft: 4,
  justifyContent: 'center',
  alignItems: 'center',
  children: [
    { width: upperWidth, height: 15, marginBottom: 2 },
    { width: lowerWidth, height: 15 },
  ],
});

const strikeCell = (margin: SkeletonNode): SkeletonNode => ({
  width: 72,
  height: 47,
  justifyContent: 'center',
  alignItems: 'center',
  children: [
    { width: 50, height: 19, marginBottom: 2 },
    { width: 40, height: 16 },
  ],
  ...margin,
});

const optionRow = (...cells: SkeletonLayout): SkeletonLayout => [
  { flexDirection: 'row', justifyContent: 'space-around', rowGap: 2, marginVertical: 2, children: cells },
];

export const SKELETON_OPTIONS_ALL_ROW = optionRow(
  optionCell(80, 40),
  strikeCell({ marginHorizontal: 4 }),
  optionCell(80, 40),
);

export const SKELETON_OPTIONS_CALL_ROW = optionRow(
  optionCell(100, 60),
  optionCell(120, 80),
  strikeCell({ marginLeft: 16 }),
);

export const SKELETON_OPTIONS_PUT_ROW = optionRow(
  strikeCell({ marginRight: 20 }),
  optionCell(100, 60),
  optionCell(120, 80),
);
