namespace Mirevo.Client.Economy;

public abstract partial class CActivity
{
    /// <summary>The server gives an award of this activity.</summary>
    /// <param name="id">Mostly the number of a task.</param>
    /// <param name="collected">Notes it, before windows are told.</param>
    /// <param name="ended">Also runs if the server refuses.</param>
    protected void Collect(uint id, Action collected, Action? ended = null) =>
        Hall.Ask(new CSReqGetActivityAward { GroupId = GroupId, Id = id }, (CSRspGetActivityAward gift) =>
        {
            collected();
            ActivityManager.Instance.KeepCollected(GroupId, id);
            Give(gift.Awards);
            ActivityManager.Instance.UpdateDataChgDlg();
        }, ended: _ => ended?.Invoke(), once: true);

    protected static void Give(IList<Award> awards)
    {
        if (awards.Count > 0)
            AwardConsumeHandler.Give(awards);
    }
}
