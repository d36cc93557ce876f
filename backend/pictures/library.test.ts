const ask = (path: string, init?: RequestInit) => fetch(new URL(path, process.env.LOCAL_BACKEND_URL), init);

test.each(["main/styles", "main/assets", "public/v1/config"])(
  "every picture and video that %s names is there",
  async (path) => {
    const addresses = new Set((await (await ask(path)).text()).match(/http:[^"]+\/(images|media)\/[^"]+/g));
    const missing = [];
    for (const address of addresses) if (!(await ask(address, { method: "HEAD" })).ok) missing.push(address);
    expect(addresses.size).toBeGreaterThan(0);
    expect(missing).toEqual([]);
  },
  30_000,
);
