// Metro's graph of a bundle in plain words, and a way to look at it before it is written.

/** Maps each module's path to `{ size, imports, lazyImports }`. */
function modulesOf({ dependencies }) {
  const describe = ({ output, dependencies: imports }) => {
    const found = [...imports.values()].filter(({ absolutePath }) => dependencies.has(absolutePath));
    const paths = (isLazy) =>
      found
        .filter(({ data }) => Boolean(data.data.asyncType) === isLazy)
        .map(({ absolutePath }) => absolutePath);
    return { size: output[0].data.code.length, imports: paths(false), lazyImports: paths(true) };
  };
  return new Map([...dependencies].map(([path, module]) => [path, describe(module)]));
}

/** Maps `root` and all that it imports, by any number of plain imports, to the module that first led there. */
function reachedFrom(root, modules) {
  const reached = new Map([[root, undefined]]);
  // A map's loop also visits what is added to it on the way.
  for (const path of reached.keys())
    for (const next of modules.get(path).imports) if (!reached.has(next)) reached.set(next, path);
  return reached;
}

/** `around` takes Expo's serializer and then a serializer's own arguments. */
function wrapSerializer({ serializer }, around) {
  const serialize = serializer.customSerializer;
  // Expo knows its serializer by marks on the function.
  serializer.customSerializer = Object.assign((...args) => around(serialize, ...args), serialize);
}

module.exports = { modulesOf, reachedFrom, wrapSerializer };
