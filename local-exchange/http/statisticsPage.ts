/** Stands in for the statistics pages of the exchange's website. */
export const statisticsPage = (path: string) => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Statistics</title>
    <style>
      body { margin: 24px 16px; background: #16181c; color: #e8e8ea; font: 14px/20px sans-serif; }
      h1 { margin: 0 0 8px; font-size: 18px; }
    </style>
  </head>
  <body>
    <h1>BTC ${path.endsWith('/options') ? 'options' : 'futures'}</h1>
    <p>Here the web site of the exchange shows volumes and open interest.</p>
  </body>
</html>
`;
