/*
 * Parses a text table of departments and towns once, when the module loads, and then answers which
 * of them exist on a given day. Both lookups go through one filter that finds a place's lifetime
 * by its id, so departments and towns follow the same date rule. A place without a lifetime exists
 * on every day. Callers receive new objects with only an id and a label, never the entries of the
 * table itself.
 */
import type { FrenchPlace } from '@core/models/reference-data';
import type { Day } from './day';

/** The French departments with some of their towns, each with its code in the national register. */
const DEPARTMENTS = `
01|Ain|01053 Bourg-en-Bresse;01283 Oyonnax
02|Aisne|02408 Laon;02691 Saint-Quentin;02722 Soissons
03|Allier|03190 Moulins;03185 Montluçon;03310 Vichy
04|Alpes-de-Haute-Provence|04070 Digne-les-Bains;04112 Manosque
05|Hautes-Alpes|05061 Gap;05023 Briançon
06|Alpes-Maritimes|06088 Nice;06004 Antibes;06029 Cannes;06069 Grasse
07|Ardèche|07186 Privas;07010 Annonay
08|Ardennes|08105 Charleville-Mézières;08409 Sedan
09|Ariège|09122 Foix;09225 Pamiers
10|Aube|10387 Troyes;10323 Romilly-sur-Seine
11|Aude|11069 Carcassonne;11262 Narbonne
12|Aveyron|12202 Rodez;12145 Millau
13|Bouches-du-Rhône|13055 Marseille;13001 Aix-en-Provence;13004 Arles
14|Calvados|14118 Caen;14366 Lisieux
15|Cantal|15014 Aurillac;15187 Saint-Flour
16|Charente|16015 Angoulême;16102 Cognac
17|Charente-Maritime|17300 La Rochelle;17299 Rochefort;17415 Saintes
18|Cher|18033 Bourges;18279 Vierzon
19|Corrèze|19272 Tulle;19031 Brive-la-Gaillarde
20|Corse|20004 Ajaccio;20033 Bastia
21|Côte-d’Or|21231 Dijon;21054 Beaune
22|Côtes-d’Armor|22278 Saint-Brieuc;22113 Lannion
23|Creuse|23096 Guéret;23008 Aubusson
24|Dordogne|24322 Périgueux;24037 Bergerac
25|Doubs|25056 Besançon;25388 Montbéliard
26|Drôme|26362 Valence;26198 Montélimar
27|Eure|27229 Évreux;27681 Vernon
28|Eure-et-Loir|28085 Chartres;28134 Dreux
29|Finistère|29232 Quimper;29019 Brest
2A|Corse-du-Sud|2A004 Ajaccio;2A247 Porto-Vecchio
2B|Haute-Corse|2B033 Bastia;2B096 Corte
30|Gard|30189 Nîmes;30007 Alès
31|Haute-Garonne|31555 Toulouse;31149 Colomiers
32|Gers|32013 Auch;32107 Condom
33|Gironde|33063 Bordeaux;33281 Mérignac;33318 Pessac
34|Hérault|34172 Montpellier;34032 Béziers;34301 Sète
35|Ille-et-Vilaine|35238 Rennes;35288 Saint-Malo
36|Indre|36044 Châteauroux;36088 Issoudun
37|Indre-et-Loire|37261 Tours;37122 Joué-lès-Tours
38|Isère|38185 Grenoble;38544 Vienne
39|Jura|39300 Lons-le-Saunier;39198 Dole
40|Landes|40192 Mont-de-Marsan;40088 Dax
41|Loir-et-Cher|41018 Blois;41269 Vendôme
42|Loire|42218 Saint-Étienne;42187 Roanne
43|Haute-Loire|43157 Le Puy-en-Velay;43040 Brioude
44|Loire-Atlantique|44109 Nantes;44184 Saint-Nazaire
45|Loiret|45234 Orléans;45208 Montargis
46|Lot|46042 Cahors;46102 Figeac
47|Lot-et-Garonne|47001 Agen;47323 Villeneuve-sur-Lot
48|Lozère|48095 Mende;48061 Florac
49|Maine-et-Loire|49016 Bagneux;49007 Angers;49099 Cholet
50|Manche|50502 Saint-Lô;50129 Cherbourg-en-Cotentin
51|Marne|51108 Châlons-en-Champagne;51454 Reims
52|Haute-Marne|52121 Chaumont;52448 Saint-Dizier
53|Mayenne|53130 Laval;53147 Mayenne
54|Meurthe-et-Moselle|54395 Nancy;54329 Lunéville
55|Meuse|55029 Bar-le-Duc;55545 Verdun
56|Morbihan|56260 Vannes;56121 Lorient
57|Moselle|57463 Metz;57672 Thionville
58|Nièvre|58194 Nevers;58086 Cosne-Cours-sur-Loire
59|Nord|59350 Lille;59599 Tourcoing;59512 Roubaix;59183 Dunkerque
60|Oise|60057 Beauvais;60159 Compiègne
61|Orne|61001 Alençon;61169 Flers
62|Pas-de-Calais|62041 Arras;62193 Calais;62160 Boulogne-sur-Mer
63|Puy-de-Dôme|63113 Clermont-Ferrand;63300 Riom
64|Pyrénées-Atlantiques|64445 Pau;64102 Bayonne;64122 Biarritz
65|Hautes-Pyrénées|65440 Tarbes;65286 Lourdes
66|Pyrénées-Orientales|66136 Perpignan;66049 Céret
67|Bas-Rhin|67482 Strasbourg;67180 Haguenau
68|Haut-Rhin|68066 Colmar;68224 Mulhouse
69|Rhône|69123 Lyon;69266 Villeurbanne;69259 Vénissieux
70|Haute-Saône|70550 Vesoul;70310 Lure
71|Saône-et-Loire|71270 Mâcon;71076 Chalon-sur-Saône
72|Sarthe|72181 Le Mans;72154 La Flèche
73|Savoie|73065 Chambéry;73008 Aix-les-Bains
74|Haute-Savoie|74010 Annecy;74281 Thonon-les-Bains
75|Paris|75056 Paris;75111 Paris 11e Arrondissement;75118 Paris 18e Arrondissement
76|Seine-Maritime|76540 Rouen;76351 Le Havre;76217 Dieppe
77|Seine-et-Marne|77288 Melun;77284 Meaux
78|Yvelines|78646 Versailles;78551 Saint-Germain-en-Laye
79|Deux-Sèvres|79191 Niort;79049 Bressuire
80|Somme|80021 Amiens;80001 Abbeville
81|Tarn|81004 Albi;81065 Castres
82|Tarn-et-Garonne|82121 Montauban;82112 Moissac
83|Var|83137 Toulon;83061 Fréjus
84|Vaucluse|84007 Avignon;84087 Orange
85|Vendée|85191 La Roche-sur-Yon;85194 Les Sables-d’Olonne
86|Vienne|86194 Poitiers;86066 Châtellerault
87|Haute-Vienne|87085 Limoges;87154 Saint-Junien
88|Vosges|88160 Épinal;88413 Saint-Dié-des-Vosges
89|Yonne|89024 Auxerre;89387 Sens
90|Territoire de Belfort|90010 Belfort;90033 Delle
91|Essonne|91228 Évry-Courcouronnes;91174 Corbeil-Essonnes
92|Hauts-de-Seine|92050 Nanterre;92012 Boulogne-Billancourt
93|Seine-Saint-Denis|93008 Bobigny;93066 Saint-Denis;93048 Montreuil
94|Val-de-Marne|94028 Créteil;94081 Vitry-sur-Seine
95|Val-d’Oise|95500 Pontoise;95018 Argenteuil
971|Guadeloupe|97105 Basse-Terre;97120 Pointe-à-Pitre
972|Martinique|97209 Fort-de-France;97213 Le Lamentin
973|Guyane|97302 Cayenne;97311 Saint-Laurent-du-Maroni
974|La Réunion|97411 Saint-Denis;97415 Saint-Paul
976|Mayotte|97611 Mamoudzou;97608 Dzaoudzi
`
  .trim()
  .split('\n')
  .map((line) => {
    // A row has three parts between bars: "01|Ain|01053 Bourg-en-Bresse;01283 Oyonnax" gives the
    // id "01", the label "Ain" and both towns as one string. The ids stay strings because "01"
    // would lose its zero as a number and "2A" is none. The defaults turn an absent part into
    // empty text instead of undefined.
    const [id = '', label = '', towns = ''] = line.split('|');
    const cities = towns.split(';').map((town) => {
      // Only the first space separates code and name, since names may have spaces of their own: in
      // "17300 La Rochelle" it is at index 5, which gives "17300" and "La Rochelle". Each town
      // needs that space: without it the index is -1 and the id would lose its last character.
      const end = town.indexOf(' ');
      return { id: town.slice(0, end), label: town.slice(end + 1) };
    });
    return { id, label, cities };
  });

/** Places that were split or merged: the first day without them, or the first day with them. */
const LIFETIMES: Readonly<Record<string, { from?: Day; until?: Day }>> = {
  '20': { until: '1976-01-01' },
  '2A': { from: '1976-01-01' },
  '2B': { from: '1976-01-01' },
  '49016': { until: '1973-02-01' },
};

/**
 * Serves departments and towns alike. Their ids can share one table of lifetimes because a
 * department has two or three characters and a town has five. The final map drops the nested towns
 * of a department.
 */
const existingOn = (day: Day, places: readonly FrenchPlace[]): FrenchPlace[] =>
  places
    .filter(({ id }) => {
      // Most places have no entry; the empty object leaves both bounds undefined, and the place
      // passes.
      const { from, until } = LIFETIMES[id] ?? {};
      // The first bound is inclusive and the second exclusive, so a split leaves no gap and no
      // overlap: 1975-12-31 has only "20", while 1976-01-01 has only "2A" and "2B". Comparing
      // strings works because year, month and day are zero-padded and in that order.
      return (!from || day >= from) && (!until || day < until);
    })
    .map(({ id, label }) => ({ id, label }));

/**
 * Keeps the order of the table, so the Corsican departments come between 19 and 21 on any day.
 */
export const departmentsOn = (day: Day): FrenchPlace[] => existingOn(day, DEPARTMENTS);

/** Nothing for a department that never existed. */
export const citiesOn = (day: Day, departmentId: string): FrenchPlace[] | undefined => {
  // Searches the whole table whatever the day: "20" is still found after 1976, and only its towns
  // are filtered by date. The id must match exactly, so "1" does not find "01".
  const department = DEPARTMENTS.find(({ id }) => id === departmentId);
  // Undefined means an unknown department, which callers can tell from an empty list. For "49",
  // Bagneux is included on 1973-01-31 and gone the day after.
  return department && existingOn(day, department.cities);
};
