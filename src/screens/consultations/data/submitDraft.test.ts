/*
 * Takes drafts through the real API functions against the local backend and checks what the
 * service keeps and answers. Each test starts with a new sign-in, a person linked to it and a job
 * time of zero, and the tests build on that account. Some have the backend spoil one answer
 * through askForFault, others spy on fetch or the logger while the calls still go through the code
 * under test. Work on the service's side takes time, so a finished report is waited for and not
 * expected at once.
 */
import {
  confirmConsultationImages,
  createConsultation,
  createConsultationFollowUp,
  fetchConsultationById,
  fetchConsultations,
  fetchConsultationStatus,
  submitConsultation,
} from "@/core/api/consultationsApi";
import { createClient } from "@/core/api/createClient";
import { identityHeaders } from "@/core/api/requestHeaders";
import { config } from "@/core/config";
import { buildPreparedConsultationImages } from "@/core/device/consultationImages";
import { logger } from "@/core/logger";
import { base64ToBytes } from "@/core/utils/base64";
import { waitFor } from "@testing-library/react";
import { askForFault, setJobSeconds, signInAnew } from "@test/account";
import { dot } from "@test/openNewProject";
import { type ConsultationDraft, submitDraft } from "./submitDraft";
import { uploadImageToPresignedUrl } from "./uploadImageToPresignedUrl";

/** Each of another size, so that the storage refuses one that comes to another's address. */
const photo = (padding: number) =>
  URL.createObjectURL(
    new Blob([base64ToBytes(dot.split(",")[1]!), new Uint8Array(padding)], { type: "image/png" }),
  );

/**
 * The least that passes submitDraft's own checks: one space photo and some description. The blank
 * name is trimmed away there, so the consultation is created without a title.
 */
const draft = (fields: Partial<ConsultationDraft> = {}): ConsultationDraft => ({
  spacePhotos: [photo(0)],
  floorPlanPhotos: [],
  inspirationPhotos: [],
  spaceName: " ",
  description: "It needs storage",
  ...fields,
});

/**
 * Both fields must match in the same answer. The longer timeout replaces waitFor's default of one
 * second.
 */
const reaches = (id: string, status: string, revisionNumber: number) =>
  waitFor(async () => expect(await fetchConsultationStatus(id)).toEqual({ status, revisionNumber }), {
    timeout: 30_000,
  });

beforeEach(async () => {
  await signInAnew();
  const accounts = createClient(`${config.localBackend}/accounts`, { headers: [identityHeaders] });
  // The random address makes a new person for each test, so linking never meets one that an
  // earlier test has used.
  const person = { name: "Ada", email: `${Math.random()}@example.com` };
  const { data } = await accounts.post<{ token: string }>("providers/google/people", person, {
    expect: "record",
  });
  // Needs the token from the answer above, so these two calls cannot run side by side.
  await accounts.post("link", { provider: "google", token: data.token });
  // Set anew each time, because the follow-up test raises it to 30.
  await setJobSeconds(0);
});
// Without this the spies on fetch and the logger would stay in place for the tests that follow.
afterEach(() => jest.restoreAllMocks());

test("each photo goes to its own address, and the report is about what was sent", async () => {
  const { consultation_id: id } = await submitDraft(
    draft({
      spacePhotos: [photo(1), photo(2)],
      floorPlanPhotos: [photo(3)],
      inspirationPhotos: [photo(4)],
      description: " It needs [storage](https://example.com) ",
    }),
  );
  await reaches(id, "ready", 0);
  const { title, report } = await fetchConsultationById(id);
  // The draft's name is a single space, which must not turn into a title.
  expect(title).toBeUndefined();
  expect(report?.renders).toHaveLength(2);
  // The description comes back trimmed and with its brackets escaped, so that the quoted words do
  // not become a link in the report.
  expect(report?.text).toContain("> It needs \\[storage\\]");
  expect(report?.text).toContain("**Storage.**");
});

const upload = { category: "space_photo", presigned_url: "http://localhost:1/" };

// The first two rows fail before any request is made. The others have two photos against a changed
// answer: one address for two photos, a second entry without an address, and a second entry whose
// category none of the photos has.
test.each<[string, Partial<ConsultationDraft>, object[]]>([
  ["Description is required", { description: " \n" }, []],
  ["At least one space photo is required", { spacePhotos: [] }, []],
  ["Upload URL count mismatch", {}, [upload]],
  ["Missing presigned upload URL", {}, [upload, { category: "space_photo" }]],
  ["Could not match upload URL to local image", {}, [upload, { ...upload, category: "floor_plan" }]],
])("%s: nothing is uploaded", async (message, fields, uploads) => {
  // Spied on but not replaced, so the create request still reaches the backend.
  const send = jest.spyOn(globalThis, "fetch");
  await askForFault({ method: "POST", path: "consultations", patch: { uploads } });
  await expect(submitDraft(draft({ spacePhotos: [photo(1), photo(2)], ...fields }))).rejects.toThrow(message);
  expect(send.mock.calls.join()).not.toContain(upload.presigned_url);
});

test("the service takes only the announced photo, and no submit without it", async () => {
  const logged = jest.spyOn(logger, "error").mockImplementation();
  const images = await buildPreparedConsultationImages([photo(1)], "space_photo", "space-photo");
  const { consultation, uploads } = await createConsultation({ complaint: "Dark", images });
  const address = uploads[0]!.presigned_url!;
  // One padding byte more than the announced photo is enough for a refusal; below, the right bytes
  // are refused for their other content type.
  await expect(uploadImageToPresignedUrl(address, photo(2), "image/png")).rejects.toThrow(
    "failed with status 403",
  );
  await expect(uploadImageToPresignedUrl(address, photo(1), "image/jpeg")).rejects.toThrow(
    "failed with status 403",
  );
  expect(JSON.stringify(logged.mock.calls)).not.toContain(address);
  // The photo has not arrived, so both steps are refused with 409, and the consultation stays out
  // of the list.
  for (const call of [confirmConsultationImages, submitConsultation])
    await expect(call(consultation.id)).rejects.toMatchObject({ response: { status: 409 } });
  expect((await fetchConsultations()).consultations).toEqual([]);
});

test.each<[arrives: boolean, kind: "lost-answer" | "lost-connection"]>([
  [true, "lost-answer"],
  [false, "lost-connection"],
])("a submission without an answer counts as sent when it has arrived: %s", async (arrives, kind) => {
  // In both cases the caller gets no answer. With "lost-answer" the service has taken the
  // submission and the status is no longer "draft"; with "lost-connection" it still is, and
  // submitDraft fails.
  await askForFault({ path: "submit", kind });
  const outcome = await submitDraft(draft()).catch(() => undefined);
  const { consultations } = await fetchConsultations();
  expect(consultations.map(({ id }) => id)).toEqual(arrives ? [outcome?.consultation_id] : []);
  expect(outcome !== undefined).toBe(arrives);
});

test("after a follow-up the earlier revision stays ready for a while", async () => {
  const { consultation_id: id } = await submitDraft(draft());
  await reaches(id, "ready", 0);
  // Keeps revision 1 in work long enough for the checks below: the status still names revision 0
  // as ready, and a second follow-up meets a 409.
  await setJobSeconds(30);
  expect(await createConsultationFollowUp(id, { message: "Warmer" })).toEqual({ revision_number: 1 });
  expect(await fetchConsultationStatus(id)).toEqual({ status: "ready", revisionNumber: 0 });
  await expect(createConsultationFollowUp(id, { message: "Again" })).rejects.toMatchObject({
    response: { status: 409 },
  });
});

test("an id reaches its owner's consultation and nothing else", async () => {
  const { consultation_id: id } = await submitDraft(draft());
  const notFound = { response: { status: 404 } };
  // If the id went into the path as it stands, the dots would cancel the "x" and lead to the real
  // consultation.
  await expect(fetchConsultationById(`x/../${id}`)).rejects.toMatchObject(notFound);
  await expect(fetchConsultationStatus("..")).rejects.toThrow("Not the id");
  // From here on another account asks for the same id and gets the answer for one that does not
  // exist.
  await signInAnew();
  await expect(fetchConsultationById(id)).rejects.toMatchObject(notFound);
  expect((await fetchConsultations()).consultations).toEqual([]);
});
