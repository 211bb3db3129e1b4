/** The app in a window of a phone's size; a window that is hardly larger than a phone it fills. */
export const phonePage = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Zolvant</title>
    <style>
      html, body { height: 100%; margin: 0; background: #16181c; }
      body { display: grid; place-items: center; }
      iframe { width: 390px; height: min(844px, 100vh); border: 0; border-radius: 36px; box-shadow: 0 0 0 10px #000; }
      /* In a layer of its own. Otherwise Chromium may leave the corners white. */
      iframe { will-change: transform; }
      @media (max-height: 870px) { iframe { border-radius: 0; } }
      @media (max-width: 480px) { iframe { width: 100%; height: 100%; border-radius: 0; } }
    </style>
  </head>
  <body>
    <iframe title="Zolvant" allow="camera; microphone; clipboard-read; clipboard-write; publickey-credentials-create; publickey-credentials-get"></iframe>
    <script>
      // A mailed link brings its code along
      document.querySelector('iframe').src = '/' + location.search;
    </script>
  </body>
</html>
`;
