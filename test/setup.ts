import { cleanup, configure } from "@testing-library/react";
import { dropWarnings, logger } from "@/core/logger";
import { XMLHttpRequest } from "./XMLHttpRequest";

Object.assign(globalThis, { XMLHttpRequest });

// The build writes its settings into the code, where Jest's cache would keep the address of an earlier run's backend.
jest.mock("@/core/config", () => ({ config: jest.requireActual("../app.config").extra }));

// Lines about progress would drown the results, and some come after a test has ended.
Object.assign(logger, { log: () => undefined, info: () => undefined, debug: () => undefined });

// A wait ends as soon as it is met: patience costs time only when a test fails.
configure({ asyncUtilTimeout: 15_000 });

afterEach(cleanup);

// Pictures ask for a drawing surface for their placeholders. There is none here, which needs no warning each time.
if (typeof HTMLCanvasElement !== "undefined") HTMLCanvasElement.prototype.getContext = () => null;
dropWarnings(/^Failed to decode blurhash$/);
