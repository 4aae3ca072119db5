; A notice on the beach.
bg bg_city_2
left crab_happy
螃蟹先生: 沙滩上立了块牌子：“请靠右走”。
? 你照做了吗？ -> obey
? 那左边呢？ -> left2
[obey]
螃蟹先生: 照做了。我一直在靠右走。
wait 600
left crab_surprised
螃蟹先生: 就是，[l]到不了前面。
end
[left2]
left crab_surprised
螃蟹先生: 左边是我太太在走。
