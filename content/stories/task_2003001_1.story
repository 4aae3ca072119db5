; One 七彩毛线球. Plays until it is there.
@ transparent
left auntie_calm
市场大婶: 【七彩毛线球】！【棉花糖林】里，常粘着一个。
left auntie_surprised
市场大婶: 快些！[l]我现在得蹦着收钱。
