namespace Mirevo.Client.Lobby;

/// <summary>A board, and three people who talk about it.</summary>
[ResourceConfig(resKey)]
public class UIShareChessBoard : UIAttach
{
    public const string resKey = "UI/Templates/Hall/Share/UIShareChessBoard";

    const string Ground = "PlayerSkinBg_";
    const int Heads = 16;
    const uint FirstHead = 12001;

    public Image BG, BoardImg;
    public Text CPName, quality, CPNumber;

    /// <summary>The player's own comes first.</summary>
    public Node[] HeadParents = [];
    public Text[] Names = [], Contents = [];

    public override uint param => AttachTab.UIShareChessBoard;

    public static UIAttach? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIAttach;

    /// <param name="arg">The <see cref="GoodsData"/>.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is not GoodsData goods)
            return;
        BG.SetSpriteDynamic(Ground + Math.Max(1, (int)goods.ShareBG));
        BoardImg.SetSpriteDynamic(goods.GetSpriteName(eSpriteSizeType.Big));
        (CPName.Content, quality.Content) = (goods.Name, goods.ShareQualityText);
        CPNumber.Content = Localization.GetText("Share_Boards", BagDataMgr.Instance.GetGoodsCountByType(ITEMTYPE.Scene));

        var lines = ShareWords.Lines("Share_chat_tips_", "Share_chat_num", HeadParents.Length);
        var faces = Enumerable.Range(0, Heads).Select(static number => FirstHead + (uint)number).ToArray();
        Random.Shared.Shuffle(faces);
        for (var i = 0; i < HeadParents.Length; i++)
        {
            UIHeadBoxItem? head = null;
            UIHeadBoxItem.ShowAt(ref head, HeadParents[i])?.InitUI(i == 0 ? SelfPlayerInfo.PlayerInfo.headIconId : faces[i], 0, null);
            Names[i].Content = i == 0 ? SelfPlayerInfo.PlayerInfo.UserName : RandomRoleName.GetOneRandomName();
            Contents[i].Content = lines.ElementAtOrDefault(i) ?? "";
        }
    }
}
