// Jest runs no `import()`, by which screens load: this Babel plugin turns it into a late `require`.
module.exports = ({ template }) => ({
  visitor: {
    CallExpression(call) {
      const { callee, arguments: given } = call.node;
      if (callee.type === "Import")
        call.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${given[0]}))`);
    },
  },
});
