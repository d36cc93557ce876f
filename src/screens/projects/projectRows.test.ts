/*
 * Checks how projects are sorted, put under headings and pinned, against a fixed time so that the
 * ages do not depend on the day of the run.
 */
import { aProject } from "@test/projects";
import { projectRows, rowKey } from "./projectRows";

const now = new Date(2026, 5, 15, 12).getTime();
/**
 * Built from local calendar days, like the section limits, so that whole days fall exactly on a
 * limit.
 */
const ago = (days: number, hours = 0) => new Date(2026, 5, 15 - days, 12 - hours).toISOString();
const project = (project_id: string, updated_at: string) => aProject([], { project_id, updated_at });
const staging = (project_id: string, updated_at: string) => ({
  project_id,
  updated_at,
  input_asset: { asset_id: "", width: 4, height: 3 },
  outputs: [],
});
const keys = (...lists: Parameters<typeof projectRows>) => projectRows(...lists).rows.map(rowKey);

test("projects of both kinds stand by age, each in the first section that reaches back far enough", () => {
  // A limit itself belongs to the next section: 23 hours is still "Today", but exactly one day is
  // "Yesterday" and exactly 30 days is "Past Projects". "soon" cannot be parsed and comes last.
  const projects = [
    project("month", ago(30)),
    project("undated", "soon"),
    project("hours", ago(0, 23)),
    project("day", ago(1)),
    project("week", ago(6)),
  ];
  expect(keys(projects, [staging("staged", ago(0, 1))], [], now)).toEqual([
    ...["header-Today", "staged", "hours"],
    ...["header-Yesterday", "day"],
    ...["header-Previous 7 Days", "week"],
    ...["header-Past Projects", "month", "undated"],
  ]);
});

test("pinned projects leave their sections, in the order of the list; unknown pins count for nothing", () => {
  const projects = [project("first", ago(0)), project("second", ago(0))];
  expect(keys(projects, [], ["gone", "second"], now)).toEqual(["pinned", "header-Today", "first"]);
  // The pins are given in reverse, yet the result follows the list. With nothing left over, no
  // heading appears.
  expect(projectRows(projects, [], ["second", "first"], now)).toEqual({
    rows: [{ type: "pinned-section" }],
    pinned: projects,
  });
  expect(keys([], [], ["gone"], now)).toEqual([]);
});
