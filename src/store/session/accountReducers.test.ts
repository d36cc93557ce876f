/*
 * Loads project lists into the real store and checks by identity what a reload keeps.
 */
import type { Project } from "@/core/api/projectTypes";
import { store } from "../store";
import { myProjectsAsyncThunk } from "./accountThunks";

function load(...ids: string[]) {
  const projects = ids.map((project_id) => ({ project_id }) as Project);
  // The finished action is dispatched directly, so no request is made.
  store.dispatch(myProjectsAsyncThunk.fulfilled({ projects, virtualStagingProjects: [] }, ""));
  return store.getState().session.projects!;
}

test("what has not changed stays the same record, also when another project has moved before it", () => {
  const [one, two] = load("one", "two");
  const moved = load("new", "two", "one");
  // toBe compares identity: "two" stays at position 1, "one" moves from 0 to 2.
  expect(moved[1]).toBe(two);
  expect(moved[2]).toBe(one);
  expect(load("new", "two", "one")).toBe(moved);
});
