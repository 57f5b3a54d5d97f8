/*
 * Puts a title and a piece of content into the HTML frame that the site's modules share, with its
 * styles and the viewport for phones. The callers hand the result to c.html together with the
 * status. The request is needed only for its query, which tells whether the page is shown inside
 * the app.
 */
import type { Context } from 'hono';
import { html } from 'hono/html';
import type { HtmlEscapedString } from 'hono/utils/html';

/**
 * Hono's html gives a promise instead of a string when a part of it is asynchronous, so content
 * may be either.
 */
export type Html = HtmlEscapedString | Promise<HtmlEscapedString>;

/** A page of the web site. Inside the app the site's own header is left out. */
export function page(c: Context, title: string, content: Html, language = 'en'): Html {
  // Only the exact text "true" counts. Without the parameter the header is shown.
  const inApp = c.req.query('isMobileApp') === 'true';
  // The html tag escapes plain strings such as the title, but inserts what html itself has made as
  // markup. Content therefore has to be built with html: tags in a bare string would show as text.
  return html`<!doctype html>
    <html lang="${language}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width" />
        <title>${title}</title>
        <style>
          body {
            margin: 0 auto;
            max-width: 44rem;
            padding: 1rem;
            color: #333;
            font:
              1rem/1.5 Poppins,
              system-ui,
              sans-serif;
          }
          h1,
          header {
            color: #0b4652;
          }
          a,
          button {
            color: #00838d;
          }
          td,
          th {
            padding: 0.25rem 1rem 0.25rem 0;
            text-align: left;
            vertical-align: top;
          }
          .bill {
            width: 100%;
            border-collapse: collapse;
          }
          .bill .amount {
            padding-right: 0;
            text-align: right;
            white-space: nowrap;
          }
          .bill .sum {
            border-top: 1px solid #ccc;
            font-weight: bold;
          }
        </style>
      </head>
      <body>
        ${inApp ? '' : html`<header><strong>Vessimo</strong></header>`}
        <h1>${title}</h1>
        ${content}
      </body>
    </html>`;
}
