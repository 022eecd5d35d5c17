/**
 * The translator's dictionary. Each line is one entry: Italian | English | German | French. Commas separate Italian
 * synonyms, whose endings don't matter. "~" marks words that describe the one before them.
 */
export const KITCHEN_WORDS = `
il, lo, la, l', i, gli, le, un, un', uno, una|||
e, ed|and|und|et
o|or|oder|ou
di, del, dello, della, dell', dei, degli, delle, d'|of|aus|de
al, allo|with|mit|au
alla|with|mit|à la
all'|with|mit|à l'
ai, agli, alle|with|mit|aux
con|with|mit|avec
senza|without|ohne|sans
in, nel, nella, nell', nello|in|in|en
su, sul, sulla|on|auf|sur
per|for|für|pour
da|to|zum|à
antipasti|starters|Vorspeisen|entrées
primi|first courses|erste Gänge|premiers plats
primi piatti|first courses|erste Gänge|premiers plats
secondi|main courses|Hauptgerichte|plats principaux
secondi piatti|main courses|Hauptgerichte|plats principaux
contorni|side dishes|Beilagen|accompagnements
dolci|desserts|Desserts|desserts
bevande|drinks|Getränke|boissons
bibite|soft drinks|Limonaden|sodas
vini|wines|Weine|vins
birre|beers|Biere|bières
digestivi|digestifs|Digestifs|digestifs
colazione|breakfast|Frühstück|petit-déjeuner
da bere|drinks|Getränke|boissons
da mangiare|food|Speisen|plats
bottega|shop|Laden|boutique
alla griglia, grigliato|~grilled|gegrillt|grillé
alla brace|~char-grilled|vom Holzkohlegrill|à la braise
al forno|~baked|aus dem Ofen|au four
al vapore|~steamed|gedämpft|à la vapeur
in padella|~pan-fried|aus der Pfanne|à la poêle
alla spina|on tap|vom Fass|à la pression
al calice, calice|by the glass|im Glas|au verre
bottiglia|bottle|Flasche|bouteille
al tavolo|at the table|am Tisch|à table
al momento|fresh to order|frisch zubereitet|à la minute
a legna|~wood-fired|aus dem Holzofen|au feu de bois
fatto in casa, della casa|~homemade|hausgemacht|maison
al cono|in a cone|in der Tüte|en cornet
dal chiosco|from the kiosk|vom Kiosk|du kiosque
di mare, ai frutti di mare|with seafood|mit Meeresfrüchten|aux fruits de mer
di terra|from the land|vom Land|de la terre
frutti di mare|seafood|Meeresfrüchte|fruits de mer
frutti di bosco|wild berries|Waldbeeren|fruits rouges
di stagione|~seasonal|der Saison|de saison
allo scoglio|with shellfish|mit Meeresfrüchten|aux fruits de mer
all'arrabbiata|in spicy tomato sauce|in scharfer Tomatensauce|à la tomate piquante
insalata di mare|seafood salad|Meeresfrüchtesalat|salade de fruits de mer
insalata mista|mixed salad|gemischter Salat|salade mêlée
olio extravergine, olio extravergine d'oliva, olio extravergine di oliva|extra virgin olive oil|natives Olivenöl extra|huile d'olive vierge extra
olio d'oliva, olio di oliva|olive oil|Olivenöl|huile d'olive
olio di girasole|sunflower oil|Sonnenblumenöl|huile de tournesol
vino bianco|white wine|Weißwein|vin blanc
vino rosso|red wine|Rotwein|vin rouge
aceto di vino|wine vinegar|Weinessig|vinaigre de vin
aceto di vino bianco|white wine vinegar|Weißweinessig|vinaigre de vin blanc
farina di grano tenero|wheat flour|Weizenmehl|farine de blé
farina di grano duro|durum wheat flour|Hartweizenmehl|farine de blé dur
salsa di soia|soy sauce|Sojasauce|sauce soja
salsa di pomodoro|tomato sauce|Tomatensauce|sauce tomate
erba cipollina|chives|Schnittlauch|ciboulette
noce moscata|nutmeg|Muskatnuss|noix de muscade
pinna gialla|~yellowfin|Gelbflossen|à nageoires jaunes
pesce spada|swordfish|Schwertfisch|espadon
pesce persico|perch|Barsch|perche
prosciutto crudo|cured ham|roher Schinken|jambon cru
prosciutto cotto|cooked ham|gekochter Schinken|jambon cuit
pasta fresca|fresh pasta|frische Pasta|pâtes fraîches
patatine fritte|French fries|Pommes frites|frites
panna cotta|panna cotta|Panna cotta|panna cotta
acqua naturale|still water|stilles Wasser|eau plate
acqua frizzante|sparkling water|Sprudelwasser|eau gazeuse
spremuta d'arancia|fresh orange juice|frischer Orangensaft|jus d'orange pressé
tè freddo|iced tea|Eistee|thé glacé
caffè freddo|iced coffee|Eiskaffee|café glacé
torta|cake|Kuchen|gâteau
gelato|ice cream|Eis|glace
sorbetto|sorbet|Sorbet|sorbet
limonata|lemonade|Limonade|citronnade
acqua|water|Wasser|eau
caffè|coffee|Kaffee|café
tè|tea|Tee|thé
birra|beer|Bier|bière
vino|wine|Wein|vin
latte|milk|Milch|lait
panna|cream|Sahne|crème
burro|butter|Butter|beurre
formaggio|cheese|Käse|fromage
uovo|egg|Ei|œuf
uova|eggs|Eier|œufs
yogurt|yoghurt|Joghurt|yaourt
miele|honey|Honig|miel
zucchero|sugar|Zucker|sucre
sale|salt|Salz|sel
pepe|pepper|Pfeffer|poivre
aceto|vinegar|Essig|vinaigre
olio|oil|Öl|huile
senape|mustard|Senf|moutarde
maionese|mayonnaise|Mayonnaise|mayonnaise
marmellata|jam|Marmelade|confiture
cacao|cocoa|Kakao|cacao
cioccolato|chocolate|Schokolade|chocolat
vaniglia|vanilla|Vanille|vanille
caramello|caramel|Karamell|caramel
pane|bread|Brot|pain
crostini|toasted bread|Röstbrot|pain grillé
pangrattato|breadcrumbs|Semmelbrösel|chapelure
farina|flour|Mehl|farine
riso|rice|Reis|riz
pasta|pasta|Pasta|pâtes
sfoglia|pastry|Blätterteig|pâte feuilletée
semola|semolina|Grieß|semoule
brodo|broth|Brühe|bouillon
zuppa|soup|Suppe|soupe
crema|cream|Creme|crème
salsa|sauce|Sauce|sauce
ripieno|filling|Füllung|farce
crosta|crust|Kruste|croûte
pastella|batter|Backteig|pâte à frire
insalata|salad|Salat|salade
pesce|fish|Fisch|poisson
carne|meat|Fleisch|viande
alici, acciughe|anchovies|Sardellen|anchois
tonno|tuna|Thunfisch|thon
salmone|salmon|Lachs|saumon
branzino|sea bass|Wolfsbarsch|bar
orata|sea bream|Dorade|daurade
trota|trout|Forelle|truite
baccalà|salt cod|Stockfisch|morue
polpo|octopus|Oktopus|poulpe
seppia|cuttlefish|Tintenfisch|seiche
calamari|squid|Calamari|calamars
gamberi|prawns|Garnelen|crevettes
cozze|mussels|Miesmuscheln|moules
vongole|clams|Venusmuscheln|palourdes
manzo|beef|Rind|bœuf
vitello|veal|Kalb|veau
maiale|pork|Schwein|porc
agnello|lamb|Lamm|agneau
pollo|chicken|Huhn|poulet
galletto|spring chicken|Stubenküken|coquelet
cappone|capon|Kapaun|chapon
prosciutto|ham|Schinken|jambon
salsiccia|sausage|Wurst|saucisse
filetto|fillet|Filet|filet
tagliata|sliced steak|aufgeschnittenes Steak|tagliata de bœuf
verdure|vegetables|Gemüse|légumes
pomodoro|tomato|Tomate|tomate
pomodorini|cherry tomatoes|Kirschtomaten|tomates cerises
patate|potatoes|Kartoffeln|pommes de terre
cipolla|onion|Zwiebel|oignon
aglio|garlic|Knoblauch|ail
carota|carrot|Karotte|carotte
sedano|celery|Sellerie|céleri
finocchio|fennel|Fenchel|fenouil
melanzane|aubergine|Aubergine|aubergine
zucchine|courgette|Zucchini|courgette
peperoni|peppers|Paprika|poivrons
peperoncino|chilli|Chili|piment
carciofi|artichokes|Artischocken|artichauts
funghi|mushrooms|Pilze|champignons
porcini|porcini mushrooms|Steinpilze|cèpes
spinaci|spinach|Spinat|épinards
rucola|rocket|Rucola|roquette
lattuga|lettuce|Kopfsalat|laitue
misticanza|mixed leaves|Blattsalat|mesclun
ceci|chickpeas|Kichererbsen|pois chiches
fagioli|beans|Bohnen|haricots
lupini|lupin beans|Lupinen|lupins
olive|olives|Oliven|olives
capperi|capers|Kapern|câpres
basilico|basil|Basilikum|basilic
prezzemolo|parsley|Petersilie|persil
rosmarino|rosemary|Rosmarin|romarin
salvia|sage|Salbei|sauge
menta|mint|Minze|menthe
origano|oregano|Oregano|origan
erbe|herbs|Kräuter|herbes
zenzero|ginger|Ingwer|gingembre
soia|soy|Soja|soja
sesamo|sesame|Sesam|sésame
mandorle|almonds|Mandeln|amandes
noci|walnuts|Walnüsse|noix
nocciole|hazelnuts|Haselnüsse|noisettes
pistacchio|pistachio|Pistazie|pistache
arachidi|peanuts|Erdnüsse|cacahuètes
frutta|fruit|Obst|fruits
limone|lemon|Zitrone|citron
lime|lime|Limette|citron vert
arancia|orange|Orange|orange
fragole|strawberries|Erdbeeren|fraises
lamponi|raspberries|Himbeeren|framboises
mirtilli|blueberries|Heidelbeeren|myrtilles
albicocche|apricots|Aprikosen|abricots
pesca, pesche|peaches|Pfirsiche|pêches
fichi|figs|Feigen|figues
mela|apple|Apfel|pomme
anguria|watermelon|Wassermelone|pastèque
avocado|avocado|Avocado|avocat
patatine|chips|Chips|chips
lievito|yeast|Hefe|levure
impasto|dough|Teig|pâte
schiuma|foam|Schaum|mousse
ghiaccio|ice|Eis|glaçons
meringa|meringue|Baiser|meringue
frolla|shortcrust pastry|Mürbeteig|pâte sablée
granella|crumble|Krokant|éclats
legumi|pulses|Hülsenfrüchte|légumineuses
glutine|gluten|Gluten|gluten
lattosio|lactose|Laktose|lactose
crostacei|crustaceans|Krebstiere|crustacés
molluschi|molluscs|Weichtiere|mollusques
solfiti|sulphites|Sulfite|sulfites
frutta a guscio|tree nuts|Schalenfrüchte|fruits à coque
può contenere tracce di|may contain traces of|kann Spuren enthalten von|peut contenir des traces de
scorza|zest|Schale|zeste
scaglie|shavings|Späne|copeaux
tagliato al coltello|~hand-cut|handgeschnitten|coupé au couteau
tirata a mano, fatto a mano|~handmade|handgemacht|fait main
nero di seppia|cuttlefish ink|Sepiatinte|encre de seiche
funghi porcini|porcini mushrooms|Steinpilze|cèpes
marinato|~marinated|mariniert|mariné
arrosto|~roasted|geröstet|rôti
fritto|~fried|frittiert|frit
fritto di calamari|fried squid|frittierte Calamari|calamars frits
macedonia|fruit salad|Obstsalat|salade de fruits
ghiacciolo|ice lolly|Wassereis|glace à l'eau
tostato|~toasted|geröstet|grillé
scottato|~seared|kurz gebraten|saisi
cotto|~cooked|gekocht|cuit
crudo|~raw|roh|cru
caramellato|~caramelised|karamellisiert|caramélisé
affumicato|~smoked|geräuchert|fumé
ripieni|~stuffed|gefüllt|farci
croccante|~crispy|knusprig|croquant
piccante|~spicy|scharf|piquant
fresco|~fresh|frisch|frais
freddo|~cold|kalt|froid
caldo|~hot|warm|chaud
tiepido|~warm|lauwarm|tiède
dolce|~sweet|süß|doux
intero|~whole|ganz|entier
misto|~mixed|gemischt|mêlé
bianco|~white|weiß|blanc
rosso|~red|rot|rouge
nero|~black|schwarz|noir
verde|~green|grün|vert
giallo|~yellow|gelb|jaune
leggero|~light|leicht|léger
dorato|~golden|goldbraun|doré
frizzante|~sparkling|prickelnd|pétillant
vegetale|~vegetable|pflanzlich|végétal
stagionato|~aged|gereift|affiné
novelle|~new|neu|nouveau
grande|~large|groß|grand
piccolo|~small|klein|petit
superiore|~superior|superiore|supérieur
solo|only|nur|seulement
due|two|zwei|deux
tre|three|drei|trois
quattro|four|vier|quatre
salato|~salted|gesalzen|salé
ghiacciato|~ice-cold|eiskalt|glacé
appena|just|gerade|à peine
speciali|~special|spezial|spécial
classico|~classic|klassisch|classique
`;

/** Words that stay Italian in all languages. */
export const ITALIAN_NAMES = `
bitter bottarga burrata caprino carnaroli fiordilatte fontina fregola gnocchi gorgonzola limoncello mascarpone
mortadella mozzarella paccheri parmigiano pecorino pesto piadina pizza prosecco radicchio ragù reggiano ricotta
ramati risotto rum salame sandwich savoiardi spaghetti spritz squacquerone stracciatella tagliatelle tagliolini taggiasche tartare
tiramisù toma vinaigrette veraci zabaione cl g kg l ml
`;
