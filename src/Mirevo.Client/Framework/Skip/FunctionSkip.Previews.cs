using Msg;

namespace Mirevo.Client.Framework;

public static partial class FunctionSkip
{
    const uint HeroCardPage = 87;

    /// <summary>Opens the view for this type of item.</summary>
    /// <param name="parent">The clicked control; tips are shown next to it.</param>
    public static void OpenUIByGoodsData(GoodsData? data, Node? parent, eTipsPos eTipsPos) =>
        Preview(data, parent, eTipsPos, goods => UIHallAwardShow.OpenUI(goods, canShare: false));

    /// <summary>The same for rewards of the season.</summary>
    public static void OnSeasonRewardClick(GoodsData? data, Node? parent) => Preview(data, parent, eTipsPos.Above, UIHallSeasonAwardShow.OpenUI);

    /// <summary>Tells what a step of a tournament gives.</summary>
    public static void TournamentOpenUIByGoodsData(ITournamentNode nodeData, Node? parent = null, eTipsPos eTipsPos = eTipsPos.Auto)
    {
        var goods = nodeData.Awards.Select(award => GoodsData.Create(award.Id, award.Count)).ToArray();
        if (goods is [not null, ..])
            UIPopupTipsGoodsExt.ShowItem(nodeData.NodeObj, eTipsPos.Above, isNeedShade: false, offsetX: 0, scale: .7f, showCount: true, goods);
    }

    /// <summary>A skin is shown on the card of its chess piece, everything else by itself.</summary>
    public static void OpenUI(GoodsData? data)
    {
        if (data == null)
            return;
        if (data.Type != ITEMTYPE.ChessSkin)
        {
            UIHallAwardShow.OpenUI(data, canShare: false);
            return;
        }
        var cards = ChessCardResManager.Instance;
        cards.GetDatatsByQulityByRaceByProfessions(qulity: 5, race: 0, professions: 0, out var all, lv: 1);
        UIHallPicBookHeroPanel.OpenUI(new ShowHeroCardItemData
        {
            ListChessRes = all,
            CurCardRes = cards.GetResByCardId(ChessSkinManager.Instance.GoodsId2ChessId(data.ID), 1),
            Attach = HeroCardPage,
        });
    }

    static void Preview(GoodsData? data, Node? parent, eTipsPos side, Action<GoodsData> show)
    {
        switch (data?.Type)
        {
            case null:
                break;
            case ITEMTYPE.Scene:
                UIHallScenePreview.OpenUI(data);
                break;
            case ITEMTYPE.RandChest:
                UIHallRandomBox.OpenUI(data);
                break;
            case { } type when IsShowpiece(type):
                show(data);
                break;
            default:
                UIPopupTipsExt.ShowItem(parent, data, side);
                break;
        }
    }

    /// <summary>What changes how the player or the game looks.</summary>
    static bool IsShowpiece(ITEMTYPE type) => type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.HeadPic or ITEMTYPE.ChessEffects or ITEMTYPE.Emotion
        or ITEMTYPE.HeadPicFrame or ITEMTYPE.ChatBubble or ITEMTYPE.ChatDanmaku or ITEMTYPE.ChessCombineEffect or ITEMTYPE.StreakWinTooltip
        or ITEMTYPE.HeadPicPendant or ITEMTYPE.ChickenAction or ITEMTYPE.RoundBeginPose or ITEMTYPE.ChessSkin or ITEMTYPE.ChessPlayerWear
        or ITEMTYPE.ChessPlayerWeapon or ITEMTYPE.ChessPlayerRide;
}
