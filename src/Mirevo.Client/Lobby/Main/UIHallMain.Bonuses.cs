namespace Mirevo.Client.Lobby;

public partial class UIHallMain
{
    [Authored] Node _goPassportUpBG, _goExpUpBG, _goCandyUpBg, _goDanUpBG, _uiDuanweiIcon;
    [Authored] CityObjectMoveY _goPassportPicUp, _goExpPicUp, _goCandyPicUp;

    BonusBadge[] _bonuses = [];

    void BindBonuses()
    {
        _bonuses =
        [
            new(BuffEffectType.Passport, "Bag_Name_3102", _goPassportUpBG, _goPassportPicUp),
            new(BuffEffectType.Exp, "Activity_Buff_1", _goExpUpBG, _goExpPicUp),
            new(BuffEffectType.Money, "Activity_Buff_2", _goCandyUpBg, _goCandyPicUp),
            new(BuffEffectType.RankProtect, "Activity_Buff_3", _goDanUpBG, effect: _uiDuanweiIcon),
        ];
    }

    void ShowBonuses()
    {
        foreach (var bonus in _bonuses)
            bonus.Refresh();
    }
}
