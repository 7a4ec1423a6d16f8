/*
 * Shows one group of the team or room under a title that folds. RefreshByType picks title and
 * members for the group and fills one row per member id, while Fold flips the state; both end in
 * ShowFolded, which applies it.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Players, referees or onlookers of the player's team or room. A click on the title folds them away.</summary>
public class TeamGroupItemView : UILink
{
    public Text Title;
    public RectNode FoldIcon;
    public Node Content;
    public TeamItemView TeamItemView;

    readonly List<TeamItemView> _teamItemViewList = [];
    /// <summary>
    /// Kept apart from the content, so a refresh doesn't open a folded group.
    /// </summary>
    bool _isFolded;

    static TeamManager Team => TeamManager.Instance;

    /// <summary>
    /// Falls back to 0 when the custom mode has no configuration.
    /// </summary>
    static int MostJudges => CfgDataMgr.Instance.GetModeDataCfgInfo(PVPMODE.Custom)?.JudgmentNumLimit ?? 0;

    public void RefreshByType(GroupType group)
    {
        // Titles carry a count, and for referees and players the limit too, such as (1/2). Any
        // group other than Judge and Observer gets the list of players.
        var (title, members) = group switch
        {
            GroupType.Judge =>
                ($"{Localization.GetText("Firend_Room_Referee_Title")} ({Team.CustomInfo.RoomRefereeList.Count}/{MostJudges})",
                    Team.CustomInfo.RoomRefereeList),
            GroupType.Observer =>
                ($"{Localization.GetText("Friend_Room_Observer_Title")} ({Team.CustomInfo.RoomObserverList.Count})",
                    Team.CustomInfo.RoomObserverList),
            _ => ($"{Localization.GetText(Team.IsRoom ? "Friend_Room_Player_Title" : "Social_TeamGroupTitle_Team")} ({Team.RealPlayerCnt}/{Team.MaxTeamMember})", Team.RealPlayerList),
        };
        Title.Content = title;
        // The member list holds ids only; each row looks up its player itself.
        _teamItemViewList.ShowFor(members, TeamItemView, Content, (row, id) => row.RefreshByUserID(id, group));
        ShowFolded();
    }

    public void Fold()
    {
        _isFolded = !_isFolded;
        ShowFolded();
    }

    void ShowFolded()
    {
        // Turned by -90 degrees when open and 0 when folded, as in the titles of SocialRow.
        FoldIcon.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, _isFolded ? 0 : -MathF.PI / 2);
        Content.SetActive(!_isFolded);
    }
}
