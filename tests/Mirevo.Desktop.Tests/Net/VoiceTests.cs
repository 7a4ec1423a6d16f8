namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class VoiceTests
{
    const string Team = "2"; // its bit

    /// <summary>In every edition: from the beginning of a team, or of its match.</summary>
    [Theory]
    [InlineData("sv", false)]
    [InlineData("orsk", true)]
    public void TheTeamTalksWhereTheServerAllowsIt(string edition, bool onlyInMatches)
    {
        using var host = new TestHost();
        host[HostCalls.GetBuildChannelId] = edition;
        host.Answers[HostCalls.voiceTalk] = static _ => true;
        host.Answers[HostCalls.voiceJoin] = call =>
        {
            host.Post("JoinRoomCompleteHandler", $"{call[1]}|1");
            return null;
        };
        using var game = new OnlineGame(withConfig: true,
            change: options => options with { HasVoice = true, HasVoiceInMatchesOnly = onlyInMatches });
        HostApi.Host = host;
        game.EnterLobby();
        var voice = VoiceManager.Instance;
        voice.NVoiceEnable = true;
        TeamManager.Instance.ReqCreateTeam(PVPMODE.TeamBattle, null, null);
        game.Until(() => TeamManager.Instance.HasTeam);
        game.Settle();
        Assert.Equal(!onlyInMatches, host.Of(HostCalls.voiceHear).LastOrDefault() == Team);

        var wasInMatch = OnlineState.IsAt[(int)Place.Match];
        OnlineState.IsAt[(int)Place.Match] = static () => true;
        voice.EnableUINvoice(false); // the shop was open when the link was lost
        voice.InitNVoice4Battle("", "");
        game.Settle();
        Assert.False(voice.IsHidden);
        Assert.Equal(Team, host.Of(HostCalls.voiceHear)[^1]);
        voice.QuitBattleRoom();
        OnlineState.IsAt[(int)Place.Match] = wasInMatch;
        Assert.Equal(onlyInMatches ? 1 : 0, host.Of(HostCalls.voiceQuit).Count);
    }
}
