export const mayLocate = async () => true;

/** This phone is in Dakar. */
export const currentPosition = async () => ({ latitude: 14.6928, longitude: -17.4467 });
