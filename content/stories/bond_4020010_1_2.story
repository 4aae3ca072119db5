; Whose shells they were (the burp: task_1001001_2; the hole: 1001040).
bg bg_farm
right keeper_calm
left 4020010
sound coins
{gn.monName}: 请进，请进。里头挤，别客气。
{gn.myName}> 你认得出是谁的？
{gn.monName}: 不敢说认得。这片焦了边，是焰苗家。这片打过嗝。
{gn.monName}: 这片有个洞。石爪住不惯，[l]从里头又挖了一扇门。
right keeper_surprised
? 他们会回来拿吗？ -> back
? 留着做什么？ -> keep
[back]
{gn.monName}: 不会不会。都住得好好的。
-> home
[keep]
{gn.monName}: 惭愧，也没什么用。
[home]
wait 900
{gn.monName}: 就是哪天想家了，[l]好歹有个地址。
