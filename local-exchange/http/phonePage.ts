/** Shows the app at a phone's size, or in the whole window if that is not much larger. */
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
      /* Gives it its own layer. Otherwise Chromium may leave the corners white. */
      iframe { will-change: transform; }
      @media (max-height: 870px) { iframe { border-radius: 0; } }
      @media (max-width: 480px) { iframe { width: 100%; height: 100%; border-radius: 0; } }
    </style>
  </head>
  <body>
    <iframe title="Zolvant" allow="camera; microphone; clipboard-read; clipboard-write; publickey-credentials-create; publickey-credentials-get"></iframe>
    <script>
      // Links in mails have their code in the query
      document.querySelector('iframe').src = '/' + location.search;
    </script>
  </body>
</html>
`;
