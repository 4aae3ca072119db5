; What to do with next year's cake: this year it was tied (task_1002003_2), and the island has said two words on it (task_1006002_1).
bg bg_city_2
right keeper_calm
left octopus_calm
八爪老板: 明年的蛋糕，绳子还系吗？
? 系着好 -> tie
? 漂着冷 -> tie
[tie]
out left
left captain_calm
独眼船长: 系。
wait 1200
独眼船长: 放长一点。
