import { cleanup } from "@testing-library/react";

// The build writes its settings into the code, where Jest's cache would keep the address of an earlier run's backend.
jest.mock("@/core/config", () => ({ config: jest.requireActual("../app.config").extra }));

afterEach(cleanup);
