/*
 * Shows one chest of a points reward and, on a click, hands the data from the last Init back to
 * that data's own callback.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A chest above the bar of points.</summary>
public class UIProgressAwardItem : UILink
{
    const int LastChest = 6;

    public Text ScoreText;
    public Image AwardIcon;
    public Node GetStateObj, ReadyObj;

    TournamentProgressAwardNodeData? _data;

    public void Init(TournamentProgressAwardNodeData data)
    {
        _data = data;
        // Gives the callback access to the icon's node, since it receives this same data.
        data.NodeObj = AwardIcon.Node;
        // Index 0 takes picture 1, and from index 5 on it stays at 6.
        AwardIcon.SetSpriteDynamic($"ui_jbs_bx{Math.Min(data.Index + 1, LastChest)}");
        GetStateObj.SetActive(data.IsGet);
        ReadyObj.SetActive(data.CanGet);
        ScoreText.Content = Utility.ToCachedString(data.ProgressValue);
    }

    public void OnClickAward()
    {
        if (_data is { } data)
            data.OnGetAward(data);
    }
}
