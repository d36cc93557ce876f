/*
 * Renders the pills for one material line, unfolds them, presses both links and checks which
 * addresses reach the mocked browser.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { openBrowserAsync } from "expo-web-browser";
import { costLine } from "@test/estimates";
import { ExpandableUrlPills } from "./ExpandableUrlPills";

jest.mock("expo-web-browser", () => ({ openBrowserAsync: jest.fn(async () => undefined) }));
jest.mock("@/core/services/analytics/trackEvent");

test("suppliers unfold, each once, and only web pages open", () => {
  const sourceUrls = [
    { name: "Thirteen signs", url: "https://one.example", cost: 1 },
    { name: "Script", url: "javascript:alert(1)", cost: 1 },
  ];
  // The separate source repeats the first address, so it adds no third link.
  render(
    <ExpandableUrlPills
      material={costLine("Tile", 1, { sourceUrls, source: "Again", sourceUrl: "https://one.example" })}
    />,
  );
  // Two links fold to one pill at whatever width, which leaves a count of 1.
  fireEvent.click(screen.getByText("+1"));
  expect(screen.getAllByRole("link")).toHaveLength(2);
  // "Thirteen signs" has 14 characters, so its label is cut after 12.
  for (const name of ["Thirteen sig...", "Script"]) fireEvent.click(screen.getByText(name));
  expect(jest.mocked(openBrowserAsync).mock.calls.map(([address]) => address)).toEqual([
    "https://one.example",
  ]);
});
