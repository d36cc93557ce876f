// What would shut out somebody who uses a screen reader, as axe-core finds it.
import axe from "axe-core";
import type { Page } from "playwright-core";

/** Its critical rules alone: the others, contrast above all, take seconds for each screen. */
const rules = [
  "area-alt",
  "aria-allowed-attr",
  "aria-hidden-body",
  "aria-required-attr",
  "aria-required-children",
  "aria-required-parent",
  "aria-roles",
  "aria-valid-attr-value",
  "aria-valid-attr",
  "button-name",
  "duplicate-id-aria",
  "image-alt",
  "input-button-name",
  "input-image-alt",
  "label",
  "meta-refresh",
  "select-name",
];

export async function criticalFindings(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => "axe" in window))) await page.evaluate(axe.source);
  const violations = await page.evaluate(async (runOnly) => {
    const inPage = (window as unknown as { axe: typeof axe }).axe;
    const options: axe.RunOptions = {
      runOnly,
      resultTypes: ["violations"],
      selectors: false,
      iframes: false,
      preload: false,
    };
    return (await inPage.run(document, options)).violations;
  }, rules);
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(({ html, failureSummary = "" }) => {
      const element = html.replace(/ (class|style)="[^"]*"/g, "").slice(0, 240);
      return `${id}: ${element}\n    ${failureSummary.split("\n")[1]?.trim()}`;
    }),
  );
}
