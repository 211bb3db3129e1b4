// Draws the laid out views as a web page, in which images are dashed boxes.
import { device } from './device.mjs';
import { drawIcon } from './drawIcon.mjs';
import { colorOf, escaped } from './html.mjs';
import { fontFaces, isText, piecesOf, scaledFont } from './textSize.mjs';
import { isField, visibleViews } from './visibleViews.mjs';

const STYLE = `body{background:#000;color:#888;font:14px Roboto-Regular;margin:0;overflow:hidden}
  div{position:absolute;box-sizing:border-box}`;

const CORNERS = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'];

function textStyle(view, { box, props }) {
  const spaces = props.numberOfLines === 1 ? 'pre' : 'pre-wrap';
  const padding = `padding:${box.inner.y - box.y}px 0 0 ${box.inner.x - box.x}px`;
  const pieces = piecesOf(view).map(({ text, style }) => {
    const { fontSize, lineHeight } = scaledFont({ ...style, maxFontSizeMultiplier: props.maxFontSizeMultiplier });
    const font = `${fontSize}px/${lineHeight}px ${style.fontFamily}`;
    return `<span style="font:${font};letter-spacing:${style.letterSpacing}px;color:${colorOf(style.color)}">${escaped(text)}</span>`;
  });
  return [`${padding};text-align:${props.textAlign ?? 'left'};white-space:${spaces}`, pieces.join('')];
}

function draw({ view, parents, clip }) {
  if (/^RNSVG/.test(view.viewName) && !/SvgView/.test(view.viewName)) return '';
  const { props, box, viewName } = view;
  const { x, y, width, height } = box;
  const hidden = [clip.top - y, x + width - clip.right, y + height - clip.bottom, clip.left - x];
  const opacity = [...parents, view].reduce((product, one) => product * (one.props.opacity ?? 1), 1);
  const radii = CORNERS.map((corner) => `${props[`border${corner}Radius`] ?? props.borderRadius ?? 0}px`);
  const borders = ['Top', 'Right', 'Bottom', 'Left'].map(
    (side) => `${props[`border${side}Width`] ?? props.borderWidth ?? 0}px`,
  );
  const styles = [
    `left:${x}px;top:${y}px;width:${width}px;height:${height}px;background:${colorOf(props.backgroundColor)}`,
    `clip-path:inset(${hidden.map((part) => `${Math.max(part, 0)}px`).join(' ')})`,
    `border:0 solid ${colorOf(props.borderColor)};border-width:${borders.join(' ')};border-radius:${radii.join(' ')}`,
    `opacity:${opacity}`,
  ];
  let content = '';
  if (viewName.includes('Image')) styles.push('border:1px dashed #555');
  if (viewName.includes('Switch')) styles.push('background:#777;border-radius:10px');
  if (isField(view)) {
    const colour = colorOf(props.text ? props.color : props.placeholderTextColor);
    // A single line is centred in its field
    const line = props.multiline ? scaledFont(props).lineHeight : height;
    styles.push(`font:${scaledFont(props).fontSize}px/${line}px Roboto-Regular;color:${colour}`);
    styles.push(`padding:0 0 0 ${box.inner.x - x}px;text-align:${props.textAlign ?? 'left'}`);
    content = escaped(props.text || props.placeholder || '');
  } else if (isText(view)) {
    const [style, pieces] = textStyle(view, view);
    styles.push(style);
    content = pieces;
  } else if (/^RNSVGSvgView/.test(viewName)) content = drawIcon(view);
  return `<div style="${styles.join(';')}">${content}</div>`;
}

export function drawViews(views) {
  const { width, height } = device.screen;
  const shown = visibleViews(views).map(draw).join('');
  return `<style>${fontFaces().join('')}${STYLE}</style><div style="width:${width}px;height:${height}px">${shown}</div>`;
}
