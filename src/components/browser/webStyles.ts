// The browser's twin adds what React Native has no style for; a phone needs nothing.
export {};
