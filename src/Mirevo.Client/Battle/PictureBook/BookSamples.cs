namespace Mirevo.Client.Battle;

public sealed class BookSamples : WindowSamples
{
    const uint SecondStar = 110012, Class = 342006, Race = 341005;

    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHeroSimpleIconElementPic)] = static () => ShowRow(),
        [nameof(UIHallPicBook)] = static () => Open(AttachTab.UIPicBookHero),
        ["UIHallPicBook-items"] = static () => Open(AttachTab.UIPicBookEquip),
        ["UIHallPicBook-lineups"] = static () => Open(LineUpList.Official),
        ["UIHallPicBook-manual"] = static () => Open(AttachTab.UIPicGameManual),
        ["UIHallPicBook-operation"] = static () => Open(AttachTab.UIPicOperation),
        [nameof(UIPopupPicSelection)] = static () =>
        {
            ConfigManagerProcessor.LoadAllConfig();
            UIPopupPicSelection.OpenUI(0, 0, 0, hallState: true, null);
        },
    };

    static void Open(object page)
    {
        ConfigManagerProcessor.LoadAllConfig();
        UIHallPicBook.ShowUI(page);
    }

    /// <summary>Pieces and synergies of a line-up; the first of each can be pressed and is chosen.</summary>
    public static (UIHeroSimpleIconElementPic Piece, UIPicGroupBuff Synergy) ShowRow()
    {
        ConfigManagerProcessor.LoadAllConfig();
        var canvas = Canvas();
        var (chosen, plain) = (Piece(-40), Piece(40));
        chosen.InitUI(new(BattleChessCardResManager.Instance.GetResById(SecondStar)), true, static icon => icon.SetChoose(true));
        plain.InitUI(new(BattleChessCardResManager.Instance.GetResById(SecondStar - 1)), false, null);
        var (first, second) = (Synergy(-40), Synergy(40));
        first.InitUI(new(Class, activeCount: 4, level: 2), static badge => badge.SetChoose(true));
        second.InitUI(new(Race, activeCount: 1, level: 0), null);
        return (chosen, first);

        UIHeroSimpleIconElementPic Piece(float x) => Place(UIBattleHelper.GetChessmanSimpleElementPic()!, new(x, 40));
        UIPicGroupBuff Synergy(float x) => Place(UIBattleHelper.GetPicGroupBuff()!, new(x, -40));

        T Place<T>(T widget, Vector2 place) where T : Component
        {
            widget.Node.ResetTransfrom(canvas);
            widget.Node.LocalPosition = new Vector3(place, 0);
            return widget;
        }
    }
}
