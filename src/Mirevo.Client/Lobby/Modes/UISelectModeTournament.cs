/*
 * Builds the list of tournament cards by copying a hidden template. OnTemplateWake hides the
 * template, and each InitUI throws the old copies away and makes one for each enrolled tournament,
 * ordered by start of enrolment and then by beginning.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The tournaments that the player has signed up for, a card for each.</summary>
[ResourceConfig(resKey)]
public class UISelectModeTournament : UIAttach
{
    public const string resKey = "UI/Templates/Hall/ModeSelect/UISelectModeTournament";

    public Node Content, UIMask;
    public UISelectModeTournamentItem UIModeItem;

    public override uint param => AttachTab.UISelectModeTournament;

    public static UISelectModeTournament? OpenUI(Node parent) => Create(resKey, true, parent, false) as UISelectModeTournament;

    public override void OnTemplateWake()
    {
        UIModeItem.Node.SetActive(false);
        Content.Get<DefTweenEntity_ScrollTween>()!.OnPlayCmp = () => UIMask.SetActive(false);
    }

    public override void InitUI(object? arg = null)
    {
        // Runs backwards because destroying a child at once moves up those behind it. The template
        // lies among the children and must survive, since the new cards are copied from it.
        for (var i = Content.ChildCount - 1; i >= 0; i--)
        {
            if (Content.Child(i) != UIModeItem.Node)
                Content.Child(i).DestroyNow();
        }
        foreach (var tournament in TournamentMgr.Instance.GetAlreadyEnrollTournaments().OrderBy(each => each.EnrollStartTime)
            .ThenBy(each => each.BeginTime))
        {
            var card = UIModeItem.Node.Copy(Content).Get<UISelectModeTournamentItem>()!;
            // The copy comes from an inactive template, so it has to be switched on.
            card.Node.SetActive(true);
            card.SetModeData(tournament);
        }
    }
}
