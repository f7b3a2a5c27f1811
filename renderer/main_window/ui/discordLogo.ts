const svg =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="#6b7fd7" fill-rule="evenodd"><path d="M4 3h16a2.5 2.5 0 0 1 2.5 2.5v10A2.5 2.5 0 0 1 20 18h-7l-5 4v-4H4a2.5 2.5 0 0 1-2.5-2.5v-10A2.5 2.5 0 0 1 4 3zM8.5 8.7a1.8 1.8 0 1 0 0 3.6 1.8 1.8 0 0 0 0-3.6zm7 0a1.8 1.8 0 1 0 0 3.6 1.8 1.8 0 0 0 0-3.6z"/></svg>';

/** A mark for the Discord community as an address for images: talk between two. */
export const discordLogoUrl = `data:image/svg+xml,${encodeURIComponent(svg)}`;
