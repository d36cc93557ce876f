// What the store alone still knows: operations that nobody starts, though a reducer waits for their end, and fields that
// are written and never read. Tests do not count.
import { relative } from "node:path";
import ts from "typescript";

const ofApp = /\/src\/.*(?<!\.test)\.tsx?$/;
const withFields = /\/(store\/\w+\/\w+State|core\/device\/flags)\.ts$/;

function loadApp() {
  const { config } = ts.readConfigFile("tsconfig.json", ts.sys.readFile);
  const { fileNames, options } = ts.parseJsonConfigFileContent(config, ts.sys, process.cwd());
  const program = ts.createProgram(
    fileNames.filter((file) => ofApp.test(file)),
    options,
  );
  const files = program.getSourceFiles().filter(({ fileName }) => ofApp.test(fileName));
  return { files, types: program.getTypeChecker() };
}

function walk(node, visit) {
  visit(node);
  node.forEachChild((child) => walk(child, visit));
}

const named = (node) => `${relative("", node.getSourceFile().fileName)} ${node.name.text}`;

function findOperations(files) {
  const declared = new Map();
  const awaited = new Set();
  const used = new Set();
  const visit = (node) => {
    const { parent } = node;
    if (ts.isVariableStatement(node) && ts.isSourceFile(parent))
      for (const constant of node.declarationList.declarations) declared.set(constant.name.text, constant);
    const isName = parent?.name === node && !ts.isShorthandPropertyAssignment(parent);
    if (!ts.isIdentifier(node) || isName) return;
    const isOutcome =
      ts.isPropertyAccessExpression(parent) &&
      /^(pending|fulfilled|rejected|settled)$/.test(parent.name.text);
    (isOutcome ? awaited : used).add(node.text);
  };
  for (const file of files) walk(file, visit);
  return [...awaited]
    .filter((name) => declared.has(name) && !used.has(name))
    .map((name) => declared.get(name));
}

/** In a type, or in a table that has none. */
const isField = (node) =>
  ts.isPropertySignature(node) ||
  (ts.isPropertyAssignment(node) && ts.isVariableDeclaration(node.parent.parent) && !node.parent.parent.type);

/** A slice's own fields are told apart by their types. What lies deeper may be handed on, and read as something else. */
const isOfSlice = ({ parent: { parent: owner } }) =>
  ts.isTypeAliasDeclaration(owner) && owner.name.text.endsWith("State");

/** Whether a value is given to this field, or to something inside it. */
function isWritten(place) {
  const { parent } = place;
  if (ts.isPropertyAccessExpression(parent) || ts.isElementAccessExpression(parent))
    return parent.expression === place && isWritten(parent);
  return (
    ts.isBinaryExpression(parent) &&
    parent.left === place &&
    parent.operatorToken.kind >= ts.SyntaxKind.FirstAssignment &&
    parent.operatorToken.kind <= ts.SyntaxKind.LastAssignment
  );
}

function findFields(files, types) {
  /** By their names. */
  const unread = new Map();
  for (const file of files.filter(({ fileName }) => withFields.test(fileName)))
    walk(file, (node) => {
      if (isField(node)) unread.set(node.name.text, [...(unread.get(node.name.text) ?? []), node]);
    });

  function read(name, owner) {
    const fields = unread.get(name);
    if (!fields?.length) return;
    const found = types.getNonNullableType(types.getTypeAtLocation(owner)).getProperty(name)?.declarations;
    unread.set(
      name,
      fields.filter((field) => isOfSlice(field) && !found?.includes(field)),
    );
  }
  const visit = (node) => {
    if (ts.isPropertyAccessExpression(node) && !isWritten(node)) read(node.name.text, node.expression);
    if (ts.isBindingElement(node) && ts.isObjectBindingPattern(node.parent))
      read((node.propertyName ?? node.name).text, node.parent);
  };
  for (const file of files) walk(file, visit);
  return [...unread.values()].flat();
}

export function findUnusedInStore() {
  const { files, types } = loadApp();
  return [...findOperations(files), ...findFields(files, types)].map(named);
}
