import { appUrl, journey } from "./browser";

journey("The app opens on its tabs", async ({ page, picture }) => {
  await page.goto(appUrl);
  await page.getByRole("img", { name: "Plinthora logo" }).waitFor();
  await page.getByRole("tab", { name: "Projects" }).click();
  await picture("projects");
});
