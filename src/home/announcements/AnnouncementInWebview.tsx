/*
 * Turns the body of an announcement into a complete HTML page and shows it in a view as high as
 * that page. The body goes through the filter first, then `toPage` adds styles and a script. The
 * script posts the page's height, which `CustomWebView` reads from the message and applies to
 * itself. It posts again when the content or size changes, so the view follows the page.
 */
import { useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import type { AnnouncementRecord } from '../../api-client/types/records';
import { COLUMN_WIDTH } from '../../design-system/theme/layoutSizes';
import { theme } from '../../design-system/theme/theme';
import { CustomWebView } from './CustomWebView';
import { useAnnouncementBodyFilter } from './useAnnouncementBodyFilter';

type AnnouncementInWebviewProps = { announcement: AnnouncementRecord; backgroundColor?: string };

/** px to the left and right of the page */
const MARGINS = 32;

const { lightGray, primary, darkGray } = theme.color;

// Phones inject an object to send messages with; browsers show the page in a frame
const REPORT_HEIGHT = `
  const report = () => {
    const { documentElement: html, body } = document;
    const height = String(Math.max(html.clientHeight, html.scrollHeight, body.clientHeight, body.scrollHeight));
    if (window.ReactNativeWebView) ReactNativeWebView.postMessage(height);
    else parent.postMessage(height, '*');
  };
  report();
  new MutationObserver(report).observe(document.body, { subtree: true, childList: true, attributes: true });
  // A browser may lay the page out later than it loads
  new ResizeObserver(report).observe(document.body);
  addEventListener('load', report);
  addEventListener('resize', report);`;

/**
 * Inserts `body` as it is, without escaping, so it must have passed through the filter. The script
 * comes after the body because it observes `document.body` at once, which doesn't exist yet while
 * the head is read.
 */
const toPage = (body: string, backgroundColor: string) => `<!doctype html>
<html>
  <head>
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <style>
      body {
        margin: 0; padding: 0; background: ${backgroundColor}; color: ${lightGray[0]}; overflow-wrap: anywhere;
        font-family: Roboto, sans-serif; font-size: ${theme.typography.body3.fontSize}px; line-height: 20px !important;
      }
      p { color: ${lightGray[0]}; line-height: 20px; }
      li { line-height: 20px; }
      a { color: ${primary[200]}; text-decoration: none; }
    </style>
  </head>
  <body>${body}<script>${REPORT_HEIGHT}</script></body>
</html>`;

export function AnnouncementInWebview({
  announcement: { title, body },
  backgroundColor = darkGray[100],
}: AnnouncementInWebviewProps) {
  const filterBody = useAnnouncementBodyFilter();
  // Capped at the width of a column. A window of 390 px, if narrower than the column, gives 390 -
  // 32 = 358.
  const width = Math.min(useWindowDimensions().width, COLUMN_WIDTH) - MARGINS;
  // The page is empty until the sanitizer has loaded. `filterBody` then becomes a new function,
  // which builds the page again with its text.
  const html = useMemo(() => toPage(filterBody(body), backgroundColor), [filterBody, body, backgroundColor]);

  return <CustomWebView html={html} title={title} backgroundColor={backgroundColor} width={width} autoHeight />;
}
