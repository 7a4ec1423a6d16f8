namespace Mirevo.Client.Lobby;

/// <summary>The matches of all players, and the player's part in them.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UIShareActivity")]
public class UIShareActivity : UIAttach
{
    const long Unit = 10_000;

    public Text count;

    /// <summary>Has one picture for each digit, and one for the unit.</summary>
    public Node GlobalServerRound;

    /// <summary>Template of all of them.</summary>
    public Image Digit;

    public override void InitUI(object? arg = null)
    {
        var matches = SelfPlayerInfo.WeMatchInfo;
        count.Content = Localization.GetText("Shere_GlobalServerRound", matches.PersonalRound, matches.OverPercent);
        var (number, unit) = matches.GlobalServerRound > Unit
            ? (matches.GlobalServerRound / Unit, "ActivityWanJu") : (matches.GlobalServerRound, "ActivityJu");
        foreach (var digit in $"{number}")
            Add($"Number{digit}");
        Add(unit);
        Digit.Node.SetActive(false);
    }

    void Add(string picture) =>
        Digit.Node.Copy(GlobalServerRound).Get<Image>()!.SetSpriteDynamic(picture, isAutoSetNativeSize: true);
}
