/*
 * Plays user actions and service answers on the real store, then checks which prompt is shown and
 * which style or material the next render request would carry. Each case dispatches its steps in
 * order and reads both results from the same state. This covers the rules between mention,
 * material and style, and what comes back when a sent render gives nothing. The store is shared by
 * the cases, so the project is closed and opened anew before each one.
 */
import { queryClient } from "@/core/api/queryClient";
import type { Material } from "@/core/api/projectTypes";
import { writeMention } from "@/core/utils/mentions";
import { aJob, aProject } from "@test/projects";
import { store } from "../store";
import { buildRenovateRequest } from "./renovationRequest";
import {
  pushTemporaryJobs,
  setSelectedMaterials,
  setStyleId,
  setTellOlvoInputText as write,
  setWorkspaceCollection,
  setWorkspaceProject,
  stopWaitingForRenders,
} from "./workspaceActions";
import { fulfilled, pending } from "./workspaceActionTypes";
import { selectPrompt } from "./workspaceOptionSelectors";

/**
 * The ids match those of the library below, which are the names in lower case. A mention with
 * another id, such as "old", finds no material and is reduced to its name.
 */
const oak = writeMention({ id: "oak", name: "Oak" });
const slate = writeMention({ id: "slate", name: "Slate" });
/**
 * Chooses the material directly, as from the library, without any mention in the prompt.
 */
const chooseSlate = setSelectedMaterials([
  { material_id: "slate", material_name: "Slate", image_url: "" } satisfies Material,
]);

/**
 * The project as the service answers it, with a custom style that the opened project lacks. Its id
 * is what the last two cases look for.
 */
const project = aProject([], { customStyles: [{ id: "made", name: "Made" }] });
const styleIsAskedFor = { type: pending("analyzerStylesAsyncThunk"), meta: {} };
const styleIsMade = { type: fulfilled("analyzerStylesAsyncThunk"), payload: { project }, meta: {} };

/** A render is sent, and the service has taken it. */
const isSent = aJob("job", "processing", { input: { asyncRequestId: "sent", overrideDescription: "any" } });
/**
 * The id "sent" appears in the job, in the answer and in gaveNothing. It has to be the same in all
 * three for the sent prompt to be found again.
 */
const isTaken = [
  pushTemporaryJobs([isSent]),
  { type: fulfilled("renovateAsyncThunk"), payload: {}, meta: { requestId: "sent" } },
];
const gaveNothing = stopWaitingForRenders({ ids: ["sent"], setback: "overdue" });

// An action finds the material that its prompt mentions, so the library comes before the tables.
const materials = ["Oak", "Slate"].map((name) => ({
  id: name.toLowerCase(),
  url: "",
  attributes: { name },
}));
queryClient.setQueryData(["materials"], { data: materials });

// Closing the project first drops the prompt and the choice of the previous case.
beforeEach(() => {
  store.dispatch(setWorkspaceCollection(undefined));
  const project = aProject();
  // One ordinary style and one made of a picture. The latter hides the words while it is chosen.
  project.customStyles = [
    { id: "calm", name: "Calm" },
    { id: "photo", name: "My Style", type: "image" },
  ];
  store.dispatch(setWorkspaceProject(project));
});

/**
 * The request is built from the state after the last step. A material counts before a style, so
 * chosen shows the style id only when the request has no material.
 */
const play = (...steps: Parameters<typeof store.dispatch>[0][]) => {
  steps.forEach((step) => store.dispatch(step));
  const { materials, styleId } = buildRenovateRequest(store.getState(), "project", {}, "request");
  return { prompt: selectPrompt(store.getState()), chosen: materials?.[0]?.material_id ?? styleId };
};

type Steps = Parameters<typeof play>;

// With "Oak" and "Slate" both mentioned, the first stays a mention and chooses oak, while the
// second becomes the word "Slate". When a sent oak prompt comes back, it replaces a slate chosen
// meanwhile, but beside the style "calm" it returns only as the word "Oak".
test.each<[what: string, steps: Steps, prompt: string, chosen: string | undefined]>([
  [
    "a mention chooses its material, and only the first counts",
    [write(`${oak} ${slate}`)],
    `${oak} Slate`,
    "oak",
  ],
  ["which goes with its mention", [write(oak), write("")], "", undefined],
  ["also when it was sent", [write(oak), ...isTaken], "", undefined],
  [
    "and a prompt that comes back brings it again",
    [write(oak), ...isTaken, chooseSlate, gaveNothing],
    oak,
    "oak",
  ],
  [
    "a project that is opened anew has no prompt",
    [write(oak), setWorkspaceProject(undefined), setWorkspaceProject(aProject())],
    "",
    undefined,
  ],
  ["a material from the library outlives words", [chooseSlate, write("Floor"), write("")], "", "slate"],
  ["and takes the place of a mention", [write(`Floor in ${oak}`), chooseSlate], `Floor in ${slate}`, "slate"],
  [
    "a prompt that comes back brings its own",
    [chooseSlate, write(`Floor in ${oak}`)],
    `Floor in ${oak}`,
    "oak",
  ],
  ["but not beside a style", [write(oak), ...isTaken, setStyleId("calm"), gaveNothing], "Oak", "calm"],
  ["a removed material leaves its name", [write(oak), setSelectedMaterials(undefined)], "Oak", undefined],
  ["a style ends a mention", [write(oak), setStyleId("calm")], "Oak", "calm"],
  ["a material takes the place of a style", [setStyleId("calm"), chooseSlate], "", "slate"],
  ["a material that is gone is a word", [chooseSlate, write("@[Old](old)")], "Old", "slate"],
  ["a picture as style takes no words", [write("Blue"), setStyleId("photo")], "", "photo"],
  ["which wait for its end", [write("Blue"), setStyleId("photo"), setStyleId("")], "Blue", undefined],
  ["a style that is made of a picture is chosen", [styleIsAskedFor, styleIsMade], "", "made"],
  ["unless something else was meanwhile", [styleIsAskedFor, chooseSlate, styleIsMade], "", "slate"],
])("%s", (_, steps, prompt, chosen) => {
  expect(play(...steps)).toEqual({ prompt, chosen });
});
