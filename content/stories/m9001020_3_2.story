; 米糯: 闻一闻
bg bg_farm
left 9001020
{gn.monName}: 你闻闻我。别说好话。
? 香的 -> a
? 像刚蒸好的 -> b
[a]
{gn.monName}: 哪种香？[l]是“来一口”，还是“真可爱”？
end
[b]
sound none_joy
{gn.monName}: 刚蒸好的！[l]我都出锅两个月了！
