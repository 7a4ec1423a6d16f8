namespace Mirevo.Client.Economy;

public static partial class GoodsLinks
{
    extension(FunctionSkip)
    {
        /// <summary>Opens the view for this type of item.</summary>
        /// <param name="parent">The clicked control; tips are shown next to it.</param>
        public static void OpenUIByGoodsData(GoodsData? data, Node? parent, eTipsPos eTipsPos) =>
            Preview(data, parent, eTipsPos, goods => UIHallAwardShow.OpenUI(goods, canShare: false));

        /// <summary>Shows a preview of a season reward.</summary>
        public static void OnSeasonRewardClick(GoodsData? data, Node? parent) =>
            Preview(data, parent, eTipsPos.Above, UIHallSeasonAwardShow.OpenUI);

        /// <summary>Shows a preview of a reward of the pass.</summary>
        public static void OnPassRewardClick(GoodsData? data, Node? parent) =>
            Preview(data, parent, eTipsPos.Below, UIBattlePassportAwardShow.OpenUI);

        /// <summary>Shows the rewards of a tournament step.</summary>
        public static void TournamentOpenUIByGoodsData(ITournamentNode nodeData, Node? parent = null, eTipsPos eTipsPos = eTipsPos.Auto)
        {
            var goods = nodeData.Awards.Select(award => GoodsData.Create(award.Id, award.Count)).ToArray();
            if (goods is [not null, ..])
                UIPopupTipsGoodsExt.ShowItem(nodeData.NodeObj, eTipsPos.Above, isNeedShade: false, offsetX: 0,
                    scale: .7f, eTipsInfo.Count, goods);
        }

        /// <summary>Skins are shown on the card of their piece, everything else on its own.</summary>
        public static void OpenUI(GoodsData? data)
        {
            if (data == null)
                return;
            if (data.Type == ITEMTYPE.ChessSkin)
                FunctionSkip.OpenUI("UIHallPicBookHeroPanel", data.ID);
            else
                UIHallAwardShow.OpenUI(data, canShare: false);
        }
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
            case { } when data.IsLook:
                show(data);
                break;
            default:
                UIPopupTipsExt.ShowItem(parent, data, side);
                break;
        }
    }
}
