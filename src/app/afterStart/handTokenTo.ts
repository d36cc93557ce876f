import { list } from "@/core/device/deviceFlag";
import type { NotificationClient } from "@/core/services/notifications/types";

/** The users whom the service may still push to on this device. It outlives a log-out without a network. */
const holders = list<{ userId: string; token: string }>("pushTokenHolders");

let lastMove: Promise<unknown> = Promise.resolve();

/** Gives the device's push token to the client's user, and takes it from whoever had it. One move at a time. */
export function handTokenTo(client: NotificationClient, token: string) {
  const move = lastMove.then(async () => {
    const own = { userId: client.userId, token };
    const earlier = (await holders.get()).filter(({ userId }) => userId !== client.userId);
    await holders.set([...earlier, own]);
    const [given, ...taken] = await Promise.allSettled([
      client.setPushToken(token),
      ...earlier.map((holder) => client.removePushToken(holder.userId, holder.token)),
    ]);
    await holders.set([...earlier.filter((_, index) => taken[index]?.status === "rejected"), own]);
    for (const outcome of [given, ...taken]) if (outcome.status === "rejected") throw outcome.reason;
  });
  lastMove = move.catch(() => undefined);
  return move;
}
