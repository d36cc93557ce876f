// The browser's twin makes a page behave like a phone; a phone needs nothing.
export {};
