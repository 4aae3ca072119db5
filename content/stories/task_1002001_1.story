; The letter is found. The captain is to open it, in town.
bg bg_stage_0201
螃蟹: 去【潮音湾】请船长拆信。[l][r]我一拆，就成两封了。
