/*
 * Shows a reward box with its state or the time left, its awards and a closed or open picture. A
 * click on an active box sends a request through SpectatorMgr. The answer marks the box as got and
 * raises the signal on which the popup draws its boxes anew.
 */
namespace Mirevo.Client.Social;

public class UISpectatorRewardItem : UILink, IScrollViewFillItem
{
    public Text timetxt, Content;
    public Node activebg, boxpic, boxOpenPic;

    SpectatorMgr.BoxData? _data;

    /// <summary>How long one has to go on watching for it.</summary>
    public static string TimeTo(SpectatorMgr.BoxData box) =>
        Util.TimeToString((uint)Math.Max(0, box.needWatchTime - box.progress), 2, true, true);

    /// <summary>Such as "10 Candy".</summary>
    public static string ContentOf(SpectatorMgr.BoxData box) =>
        string.Join(Localization.ListMark, box.Awards.Select(award => $"{award.Count} {GoodsData.Create(award.Id, 0)?.Name}"));

    public void SetFillParam(object? p, int idx)
    {
        if (p is SpectatorMgr.BoxData box)
            InitUI(box);
    }

    public void InitUI(SpectatorMgr.BoxData box)
    {
        _data = box;
        // The manager adds watched time to progress in steps, so the time left doesn't run down by
        // itself between two refreshes.
        timetxt.Content = box.state switch
        {
            SpectatorMgr.BoxData.BoxState.GOT => Localization.GetText("AppointmentAward_AlreadyGet"),
            SpectatorMgr.BoxData.BoxState.ACTIVE => Localization.GetText("Spectator_Season41"),
            _ => TimeTo(box),
        };
        Content.Content = ContentOf(box);
        activebg.SetActive(box.state == SpectatorMgr.BoxData.BoxState.ACTIVE);
        boxpic.SetActive(!box.isGot);
        boxOpenPic.SetActive(box.isGot);
    }

    public void OnClickGet()
    {
        // The state is computed from the box at the click, not from what was drawn, so a box that
        // was got meanwhile sends no request.
        if (_data is { state: SpectatorMgr.BoxData.BoxState.ACTIVE } box)
            SpectatorMgr.Instance.Req_GET_OBSERVE_TASK_AWARD(box.boxId);
    }
}
