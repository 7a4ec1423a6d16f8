namespace Mirevo.Client.Lobby;

public partial class UIHallMain
{
    BonusBadge[] _bonuses = [];

    void BindBonuses()
    {
        _bonuses =
        [
            Badge(BuffEffectType.Passport, "Bag_Name_3102", "goPassportUpBG", "goPassportPicUp"),
            Badge(BuffEffectType.Exp, "Activity_Buff_1", "goExpUpBG", "goExpPicUp"),
            Badge(BuffEffectType.Money, "Activity_Buff_2", "goCandyUpBg", "goCandyPicUp"),
            Badge(BuffEffectType.RankProtect, "Activity_Buff_3", "goDanUpBG", null, "Ui_duanwei_icon"),
        ];

        BonusBadge Badge(BuffEffectType type, string title, string badge, string? floats, string? effect = null)
        {
            var made = new BonusBadge(type, title, Links.Get(badge)!, floats == null ? null : Links.Get(floats)?.Get<CityObjectMoveY>(), effect == null ? null : Links.Get(effect));
            Links.AddClickEvent(badge, made.Explain);
            return made;
        }
    }

    void ShowBonuses()
    {
        foreach (var bonus in _bonuses)
            bonus.Refresh();
    }
}
