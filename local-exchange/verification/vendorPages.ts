/*
 * Plays the vendor's side of a check in plain HTML. The code in the path finds the check at the
 * desk, a GET shows its page, and the page's script sends a POST to the same address, which ends
 * the check through upload(). That POST has no body, so the chosen picture is never sent. An ID
 * check then leads to the success page, also served here, while a residence check ends with a
 * message in place.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { sendText } from '../http/replies.ts';
import type { Check, VerificationDesk } from './VerificationDesk.ts';
import { SUCCESS_PATH, successAddress, VENDOR_PATH } from './vendorAddress.ts';

/**
 * Inserts `content` as markup without escaping, so callers have to pass finished HTML.
 */
const pageOf = (content: string) => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>ID check</title>
    <style>
      body { margin: 24px; background: #fff; color: #1c2430; font: 16px/24px sans-serif; }
      h1 { font-size: 20px; }
      button, input, video { display: block; width: 100%; margin: 16px 0; font: inherit; }
      button { padding: 12px; border: 0; border-radius: 8px; background: #1f5eff; color: #fff; }
      button:disabled { opacity: 0.4; }
    </style>
  </head>
  <body>${content}</body>
</html>
`;

/**
 * Sending is allowed after a file is chosen or after the camera was tried, even if it failed, so a
 * device without a camera can finish. The locale is cut to word characters and hyphens, and the
 * script turns 'en_US' into 'en-US'.
 */
const checkPage = ({ type, withCamera, appHost, locale }: Check) =>
  pageOf(`
    <h1>${type === 'id' ? 'Show us your ID' : 'Show us where you live'}</h1>
    <p>Nothing leaves this machine, so any picture will do.</p>
    ${
      withCamera
        ? '<button data-testid="vendor-camera">Start the camera</button><video autoplay playsinline muted></video>'
        : '<input type="file" accept="image/*,.pdf" aria-label="Document" data-testid="vendor-file" />'
    }
    <p data-testid="vendor-news"></p>
    <button data-testid="vendor-send" disabled>Send</button>
    <script>
      const find = (name) => document.querySelector('[data-testid="vendor-' + name + '"]');
      const say = (text) => { find('news').textContent = text; };
      const allowSending = () => { find('send').disabled = false; };
      document.documentElement.lang = ${JSON.stringify(locale.replace(/[^\w-]/g, ''))}.replace('_', '-');
      if (find('file')) find('file').onchange = allowSending;
      else find('camera').onclick = async () => {
        try {
          document.querySelector('video').srcObject =
            await navigator.mediaDevices.getUserMedia({ video: true, audio: true });
          say('Hold your ID into the picture');
        } catch (error) {
          say('No camera: ' + error.name);
        }
        allowSending();
      };
      find('send').onclick = async () => {
        find('send').disabled = true;
        const { ok } = await fetch(location.href, { method: 'POST' });
        if (!ok) say('This check is over');
        else if (${type === 'id'}) location.replace(${JSON.stringify(successAddress(appHost))});
        else say('Thank you. You can close this page.');
      };
    </script>`);

/** Serves the pages of the ID-check vendor. Returns false for any other path. */
export function answerVendor(desk: VerificationDesk, request: IncomingMessage, response: ServerResponse): boolean {
  // The query is cut off because the success address carries one, and the comparison below is with
  // the bare path.
  const [path = ''] = (request.url ?? '').split('?');
  // On the app's host, but a plain page, because the app shows it in a web view or frame
  if (path === SUCCESS_PATH) sendText(response, 200, pageOf('<h1>Thank you</h1>'), 'text/html');
  else if (!path.startsWith(VENDOR_PATH)) return false;
  else {
    const code = path.slice(VENDOR_PATH.length);
    const check = desk.findCheck(code);
    // Covers unknown, cancelled and uploaded codes. It precedes the POST branch because upload()
    // throws for a code it can't find.
    if (!check) sendText(response, 410, pageOf('<h1>This check is over</h1>'), 'text/html');
    else if (request.method !== 'POST') sendText(response, 200, checkPage(check), 'text/html');
    else {
      // Forgets the code, so a reload or second POST gets 410.
      desk.upload(code);
      sendText(response, 200, 'ok');
    }
  }
  return true;
}
