// The frame of the pages that stand in for the makers' web site and the support service.
import { html } from "hono/html";

/**
 * Wraps a title, a notice and a body in one complete HTML page with its styles inline, so the page
 * needs no stylesheet request. The html tag escapes plain strings, so markup in title or notice
 * shows as text; content has to be built with the same tag for its elements to survive. The notice
 * comes first, in an aside above the content. The classes talk, team and user lay out a
 * conversation: talk fills the remaining height and keeps its messages at the bottom, team bubbles
 * sit left in grey and user bubbles right in colour.
 */
export const samplePage = (title: string, notice: string, content: unknown) =>
  html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <meta name="referrer" content="no-referrer" />
      <title>${title}</title>
      <style>
        * {
          box-sizing: border-box;
        }
        body {
          display: flex;
          flex-direction: column;
          min-height: 100vh;
          max-width: 40rem;
          margin: 0 auto;
          padding: 12px 16px;
          font: 15px/1.5 system-ui;
          color: #1d2939;
          background: white;
        }
        h1 {
          margin: 16px 0 0;
          font-size: 24px;
        }
        h2 {
          margin: 20px 0 0;
          font-size: 17px;
        }
        p {
          margin: 6px 0;
          overflow-wrap: anywhere;
        }
        a {
          color: #4f46e5;
        }
        aside {
          padding: 8px 12px;
          border-radius: 10px;
          font-size: 13px;
          color: #93370d;
          background: #fffaeb;
        }
        form {
          display: flex;
          gap: 8px;
          padding: 12px 0;
          background: white;
        }
        input {
          flex: 1;
          min-width: 0;
          padding: 11px 14px;
          border: 1px solid #d0d5dd;
          border-radius: 14px;
          font: inherit;
        }
        button {
          padding: 0 18px;
          border: 0;
          border-radius: 14px;
          font: inherit;
          font-weight: 600;
          color: white;
          background: #5552ff;
        }
        details {
          padding: 12px 0;
          border-bottom: 1px solid #eaecf0;
        }
        summary {
          font-weight: 600;
          cursor: pointer;
        }
        .talk {
          flex: 1;
          display: flex;
          flex-direction: column;
          justify-content: end;
          padding-top: 8px;
        }
        .talk p {
          max-width: 85%;
          margin: 4px 0;
          padding: 9px 13px;
          border-radius: 16px;
        }
        .team {
          align-self: start;
          background: #f2f4f7;
        }
        .user {
          align-self: end;
          color: white;
          background: #5552ff;
        }
      </style>
      <aside>${notice}</aside>
      ${content}
    </html>`;
