/** Shows a folder below X-Plane's in the system's file manager; an empty path is X-Plane's own. */
export async function openInXPlane(folder: string): Promise<void> {
  const xplanePath = await xplaneAPI.getPath();
  if (xplanePath) await appAPI.openPath(xplanePath + folder);
}
