; One of eight has the day off.
bg bg_4
left octopus_happy
八爪老板: 今天有一只手放假。
? 哪一只？ -> which
? 它去哪儿了？ -> where
[which]
left octopus_surprised
八爪老板: 不知道。[l]剩下七只，都说是自己。
end
[where]
left octopus_calm
八爪老板: 口袋里。[l]它就喜欢那儿。
