// The service's real client against the local backend.
import { act, renderHook } from "@testing-library/react";
import { askForFault, notify, signInAnew, until } from "@test/account";
import { logger } from "@/core/logger";
import { hideDialog, openDialogs } from "@/core/overlays";
import { auth } from "@/core/services/auth/auth";
import { createNotificationClient } from "@/core/services/notifications/knock";
import type { NotificationClient, NotificationFeed } from "@/core/services/notifications/types";
import { performDelete } from "./feedActions";
import { useFavoriteNotifications } from "./useFavoriteNotifications";
import { useReadMarks } from "./useReadMarks";
import { watchArrivals } from "./watchArrivals";

let client: NotificationClient;
let feed: NotificationFeed;

const items = () => feed.getState().items;
const unread = () => feed.getState().metadata.unread_count;

beforeEach(async () => {
  jest.spyOn(logger, "error").mockImplementation();
  await signInAnew();
  for (const title of ["First", "Second"]) await notify({ title, body: "" });
  client = createNotificationClient(auth.currentUser()!.uid);
  feed = client.openFeed();
  await feed.fetch();
});

afterEach(() => {
  jest.useRealTimers();
  feed.dispose();
  client.close();
  openDialogs.get().forEach(({ id }) => hideDialog(id));
});

test.each([{ status: 403 }, { kind: "web-page" as const }, { status: 200, body: {} }])(
  "a call that is answered with %j rejects and changes nothing",
  async (fault) => {
    await askForFault({ ...fault, times: 0 });
    await expect(feed.fetch()).rejects.toThrow();
    expect(feed.getState().networkStatus).toBe("error");
    await expect(feed.markAsRead(items())).rejects.toThrow();
    await expect(feed.markAllAsRead()).rejects.toThrow();
    await expect(feed.archive(items()[0]!)).rejects.toThrow();
    expect([items().map(({ read_at }) => read_at), unread()]).toEqual([[null, null], 2]);
  },
);

test("of the items that arrive together only the first is announced, and none of the first fetch", async () => {
  const quiet = { ...feed, subscribe: (onChange: () => void) => (changed.add(onChange), () => undefined) };
  const changed = new Set<() => void>();
  const announced: unknown[] = [];
  watchArrivals(quiet, ({ data }) => announced.push(data?.title));
  await until(() => changed.size > 0);
  for (const title of ["Third", "Fourth"]) await notify({ title, body: "" });
  await until(() => items().length === 4, "the socket's news");
  changed.forEach((onChange) => onChange());
  await feed.markAsRead([items()[0]!]);
  changed.forEach((onChange) => onChange());
  expect(announced).toEqual(["Fourth"]);
});

test("a feed that could not be loaded at first tells of what comes once it is", async () => {
  jest.spyOn(feed, "fetch").mockRejectedValueOnce(new Error("Offline"));
  const announced: unknown[] = [];
  const stop = watchArrivals(feed, ({ data }) => announced.push(data?.title));
  await until(() => jest.mocked(feed.fetch).mock.calls.length === 2, "the next attempt");
  await jest.mocked(feed.fetch).mock.results[1]!.value;
  await notify({ title: "Third", body: "" });
  await until(() => announced.length > 0);
  expect(announced).toEqual(["Third"]);
  stop();
});

test("marking all as read reaches beyond the first page", async () => {
  for (let sent = 0; sent < 50; sent++) await notify({ title: "More", body: "" });
  await feed.markAllAsRead();
  expect(unread()).toBe(0);
  await feed.fetch();
  expect([items().length, unread()]).toEqual([50, 0]);
});

test("a delete whose refetch fails is no failure to the user", async () => {
  await askForFault({ method: "GET", status: 403, times: 0 });
  const onDeleted = jest.fn();
  await performDelete(feed, { id: items()[0]!.id, wasFavorited: false, onDeleted });
  expect([items().length, openDialogs.get(), onDeleted.mock.calls.length]).toEqual([1, [], 1]);
});

test("read marks leave together, three seconds after the last press", () => {
  const shown = items();
  const send = jest.spyOn(feed, "markAsRead").mockResolvedValue();
  jest.useFakeTimers();
  const { result } = renderHook(() => useReadMarks(feed, shown));
  for (const item of shown) {
    act(() => result.current.markAsRead(item));
    jest.advanceTimersByTime(2999);
  }
  expect(send).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(send.mock.calls).toEqual([[shown]]);
});

test("a star that is pressed before the stored ones have loaded joins them", async () => {
  localStorage.setItem("@favorited_notifications", '["earlier"]');
  renderHook(useFavoriteNotifications).result.current.toggleFavorite("new");
  await act(() => until(() => localStorage.getItem("@favorited_notifications") === '["earlier","new"]'));
});
