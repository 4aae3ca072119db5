; The lighthouse is caught up with. It explains itself in town.
bg bg_stage_0203
灯塔: 独眼船长在【潮音湾】喊我。[l][r]……你走前面。
