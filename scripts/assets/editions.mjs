/**
 * One row an edition: the switches of its builds, the folder of its pictures, its name as the logo writes it, two
 * colours, the kind of its splash picture, and its mark. A mark is drawn in lines 8 wide on a field of 48 by 48,
 * the second part in the accent. Where several switches are on, the first one counts.
 */
export const editions = [
  {
    switches: ['SARKA'],
    folder: 'Sarka',
    name: 'Sarka',
    splash: 'splash_background.png',
    brand: '#008AB5',
    accent: '#FAA33F',
    mark: [
      'M37 13c-2-5-6-8-13-8-8 0-13 4-13 9.5S16 23 24 24',
      'M11 35c2 5 6 8 13 8 8 0 13-4 13-9.5S32 25 24 24',
    ],
  },
  {
    switches: ['QUOREL'],
    folder: 'Quorel',
    name: 'Quorel',
    splash: 'splash_background.jpg',
    brand: '#2B4C9B',
    accent: '#F37435',
    mark: ['M24 6a17 17 0 1 0 0 34 17 17 0 0 0 0-34z', 'M29 29l13 13'],
  },
  {
    switches: ['Ulvek'],
    folder: 'Ulvek',
    name: 'Ulvek',
    splash: 'splash_background.jpg',
    brand: '#0B7285',
    accent: '#FAA33F',
    mark: ['M8 12v14a16 16 0 0 0 32 0V12', 'M24 8v12'],
  },
  {
    switches: ['Dravenstoke'],
    folder: 'Dravenstoke',
    name: 'Dravenstoke',
    splash: 'splash_background.jpg',
    brand: '#053245',
    accent: '#0091D0',
    mark: ['M22 6c11 0 19 7 19 18s-8 18-19 18', 'M9 6v36'],
  },
  {
    switches: ['DULO'],
    folder: 'Dulo',
    name: 'Dulo',
    splash: 'splash_background.png',
    brand: '#0E8A6B',
    accent: '#FAA33F',
    mark: ['M20 18a12.5 12.5 0 1 0 0 25 12.5 12.5 0 0 0 0-25z', 'M38 5v38'],
  },
  {
    switches: ['Kovalta_Roadmap', 'Demo'],
    folder: 'Kovalta_Roadmap',
    name: 'Kovalta',
    splash: 'splash_background.png',
    brand: '#0E72B0',
    accent: '#F37435',
    mark: ['M10 5v38', 'M38 6L20 24l18 18'],
  },
  {
    switches: ['PINEMAR'],
    folder: 'Pinemar',
    name: 'Pinemar',
    splash: 'splash_background.png',
    brand: '#2A7D4F',
    accent: '#7CC7E8',
    mark: ['M8 25L24 6l16 19', 'M6 39c6-6 12-6 18 0s12 6 18 0'],
  },
];

/** @param {Record<string, string | undefined>} build */
export const editionOf = (build) =>
  editions.find(({ switches }) => switches.some((key) => build[key] === 'true'));
