/*
 * Fills the picture of a board from its goods data, then stages a chat about it. Seat 0 is the
 * player, with their own head and name; the others get random ones. HeadParents, Names, dialogBox
 * and Contents share one index, so the last three need at least as many entries as HeadParents.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A board, and three people who talk about it.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UIShareChessBoard")]
public class UIShareChessBoard : PictureOf<uint>
{
    const string Ground = "PlayerSkinBg_", Speech = "PlayerSkin_dialog_", Sign = "PlayerSkin_quality_";
    const int Heads = 16;
    const uint FirstHead = 12001;

    public Image BG, BoardImg, QualityImg;
    public Text CPName, quality, CPNumber;

    /// <summary>The player's own comes first.</summary>
    public Node[] HeadParents = [];
    public Image[] dialogBox = [];
    public Text[] Names = [], Contents = [];

    /// <param name="id">Of the board.</param>
    protected override void Fill(uint id)
    {
        // An id that has no goods data as a board leaves the whole template as it is, chat
        // included.
        if (GoodsData.GetGoodsData(id, ITEMTYPE.Scene) is not { } goods)
            return;
        // A ShareBG of 0 is raised to 1. Ground and speech bubbles take the same number, so that
        // they match.
        var tone = Math.Max(1, (int)goods.ShareBG);
        BG.SetSpriteDynamic(Ground + tone);
        QualityImg.SetSpriteDynamic(Sign + (int)goods.Quality);
        BoardImg.SetSpriteDynamic(goods.GetSpriteName(eSpriteSizeType.Big));
        (CPName.Content, quality.Content) = (goods.Name, goods.ShareQualityText);
        CPNumber.Content = Localization.GetText("Share_Boards", BagDataMgr.Instance.GetGoodsCountByType(ITEMTYPE.Scene));

        var lines = ShareWords.Lines("Share_chat_tips_", "Share_chat_num", HeadParents.Length);
        // Shuffling 12001 to 12016 instead of drawing each head by itself keeps two strangers from
        // getting the same one. The seat is the index here, so there can be at most 16 seats.
        var faces = Enumerable.Range(0, Heads).Select(static number => FirstHead + (uint)number).ToArray();
        Random.Shared.Shuffle(faces);
        for (var i = 0; i < HeadParents.Length; i++)
        {
            UIHeadBoxItem? head = null;
            UIHeadBoxItem.ShowAt(ref head, HeadParents[i])?.InitUI(i == 0 ? SelfPlayerInfo.PlayerInfo.headIconId : faces[i], 0, null);
            Names[i].Content = i == 0 ? SelfPlayerInfo.PlayerInfo.UserName : RandomRoleName.GetOneRandomName();
            dialogBox[i].SetSpriteDynamic(Speech + tone);
            // With fewer lines than seats, the last bubbles stay empty.
            Contents[i].Content = lines.ElementAtOrDefault(i) ?? "";
        }
    }
}
