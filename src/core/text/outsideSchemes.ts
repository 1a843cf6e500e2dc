/** What a link may have that leads out of the app. */
export const outsideSchemes = ['http', 'https', 'mailto', 'tel'];
