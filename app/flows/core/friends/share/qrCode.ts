/** Marks a link that was opened from a QR code. */
export const QR_CODE_QUERY_PARAM_KEY = "qr";
export const QR_CODE_QUERY_PARAM_VALUE = "1";
