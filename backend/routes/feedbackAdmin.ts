// Moderation of the feedback board.
import { Hono } from "hono";
import type { FeedbackCategory } from "@/core/api/sessionTypes";
import { askedPost, boardAdmin, isBoardAdmin } from "../feedback/access";
import { changeStatus, posts } from "../feedback/board";
import { categories, statuses } from "../feedback/labels";
import { readJson, refuse, requireText, signedIn, type Ask, type BackendEnv } from "../http";

export const feedbackAdminRoutes = new Hono<BackendEnv>();

// Stands above the admin check on purpose of order: Hono runs handlers as they were registered, so
// any signed-in account can ask and be told false.
feedbackAdminRoutes.post("/validate", (c) => c.json({ isAdmin: isBoardAdmin(signedIn(c)) }));

// Covers the routes registered after it. A route moved above this one would be open to accounts
// that are not admins.
feedbackAdminRoutes.use(async (c, next) => {
  boardAdmin(c);
  await next();
});

feedbackAdminRoutes.post("/status/:id", async (c) => {
  const { status } = await readJson(c);
  // Takes the value from the known list, so a post can only get a status that the board offers.
  const { value } = statuses.find((one) => one.value === status) ?? refuse(400, "No such status");
  changeStatus(askedPost(c), signedIn(c), value);
  return c.json({ status: value });
});

feedbackAdminRoutes.delete("/delete/:id", (c) => c.json({ success: posts.delete(askedPost(c).id) }));

const askedCategory = (c: Ask) =>
  categories.find(({ value }) => value === c.req.param("id")) ?? refuse(404, "No such category");

/**
 * Lays the changes over the category and builds a new object from named fields, so unknown ones
 * are dropped. `value` comes from the category alone, because posts refer to it. A falsy icon
 * removes the icon, and an order that is not a number becomes 0.
 */
function changed(category: FeedbackCategory, changes: Partial<FeedbackCategory>): FeedbackCategory {
  const { label, color, icon, iconColor, is_active, sort_order } = { ...category, ...changes };
  return {
    value: category.value,
    label: requireText(label, "label"),
    color: { bg: requireText(color?.bg, "color.bg"), color: requireText(color?.color, "color.color") },
    icon: icon ? requireText(icon, "icon") : undefined,
    iconColor: iconColor ? requireText(iconColor, "iconColor") : undefined,
    is_active: Boolean(is_active),
    sort_order: Number(sort_order) || 0,
  };
}

feedbackAdminRoutes.get("/categories", (c) => c.json(categories));

feedbackAdminRoutes.post("/categories", async (c) => {
  const fields = await readJson<FeedbackCategory>(c);
  const value = requireText(fields.value, "value");
  // "all" is reserved, and a second category with the same value would be out of reach, since
  // lookups take the first match.
  if (value === "all" || categories.some((one) => one.value === value)) refuse(409, "That value is taken");
  const color = { bg: "gray.100", color: "gray.700" };
  // Defaults for what the request leaves out. With 6 categories in the list, the new one gets
  // order 7.
  const blank = { value, label: "", color, is_active: true, sort_order: categories.length + 1 };
  const category = changed(blank, fields);
  // This is the same array that the board's public routes read, so the category can be used at
  // once.
  categories.push(category);
  return c.json(category, 201);
});

feedbackAdminRoutes.put("/categories/:id", async (c) => {
  const category = askedCategory(c);
  // Changes the object in place, so the shared array keeps its entry. The checks in `changed`
  // finish before anything is assigned.
  return c.json(Object.assign(category, changed(category, await readJson<FeedbackCategory>(c))));
});

feedbackAdminRoutes.delete("/categories/:id", (c) => {
  const category = askedCategory(c);
  categories.splice(categories.indexOf(category), 1);
  // Posts store the value itself, so it is taken off them too; otherwise they would go on naming a
  // category that no longer exists.
  for (const post of posts.values()) post.category = post.category.filter((one) => one !== category.value);
  return c.json({ success: true });
});
