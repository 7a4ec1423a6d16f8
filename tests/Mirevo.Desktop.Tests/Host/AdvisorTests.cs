namespace Mirevo.Desktop.Tests.Host;

[Collection(nameof(Game))]
public sealed class AdvisorTests : IDisposable
{
    readonly GameContent _content = new();

    public AdvisorTests() => ConfigManagerProcessor.LoadAllConfig();

    public void Dispose()
    {
        ConfigManagerProcessor.ReleaseAllConfig();
        _content.Dispose();
    }

    [Fact]
    public void EverydayQuestionsAreUnderstood()
    {
        (string Question, string Answer)[] asked =
        [
            ("How do I get more candy?", "Robot_21"), ("Where does candy come from?", "Robot_21"), ("How do I get more gold", "Robot_6"),
            ("how do i get donuts", "Robot_22"), ("Is the mall pay to win?", "Robot_48"), ("how do I buy hero skins", "Robot_48"),
            ("how do i refresh the shop", "Robot_9"), ("how do I get a 3 star hero", "Robot_3"), ("How can I get rid of a piece", "Robot_2"),
            ("how do i combine items", "Robot_5"), ("how do i put more heroes on the board", "Robot_7"), ("how do i level up", "Robot_46"),
            ("how many rounds are there", "Robot_44"), ("how do i lose health", "Robot_43"), ("how do i win", "Robot_43"),
            ("how do i win the cup", "Robot_45"), ("How do I unlock custom rooms?", "Robot_13"), ("why is ranked locked", "Robot_46"),
            ("how do i add a friend", "Robot_14"),
            ("How do I send a gift to a friend?", "Robot_58"), ("Can I give candy to Pia?", "Robot_58"),
            ("my friend and me in one team", "Robot_12"), ("how do i watch my friend", "Robot_29"),
            ("how do i leave my team", "Robot_47"), ("how do i leave a match", "Robot_37"),
            ("How do I give up?", "Robot_37"), ("my game crashed can i come back", "Robot_36"),
            ("when does the season end", "Robot_26"), ("how do i get pass stars", "Robot_25"), ("how do i join a guild", "Robot_27"),
            ("whats the daily gift", "Robot_41"), ("When does the new day start", "Robot_42"), ("the sound is too loud", "Robot_32"),
            ("it lags, the frames stutter", "Robot_33"), ("change language to chinese", "Robot_31"),
            ("my internet is gone", "Robot_36"), ("the screen is too small", "Robot_34"), ("how do i take a picture", "Robot_35"),
            ("how to play", "Robot_49"), ("practice mode", "Robot_54"), ("how do i join a team", "Robot_12"),
            ("what can i buy with candy", "Robot_21"), ("what is classic mode", "Robot_12"),
            ("how do i send a message to a friend", "Robot_50"), ("where are my boxes", "Robot_23"), ("what do heroes do", "Robot_40"),
            ("how do i get first place", "Robot_43"), ("how long does a match last", "Robot_44"), ("i can't login", "Helper_Unknown"),
            ("How do I get more?", "Helper_Unknown"), ("how do i change my password", "Helper_Unknown"), ("What's up?", "Helper_Unknown"),
            ("piece", "Helper_Unknown"), ("colourless green ideas sleep furiously", "Helper_Unknown"), ("?!", "Helper_Unknown"),
            ("糖果怎么获得", "Robot_21"), ("怎么获得更多金币", "Robot_6"), ("棋子怎么出售", "Robot_2"), ("怎么升三星", "Robot_3"),
            ("怎么合成装备", "Robot_5"), ("怎么升级", "Robot_46"), ("战令怎么升级", "Robot_25"), ("怎么解锁自定义房间", "Robot_13"),
            ("怎么和好友组队", "Robot_12"), ("怎么给好友送礼物", "Robot_58"), ("怎么看好友的对局", "Robot_29"), ("怎么退出队伍", "Robot_47"), ("怎么离开对局", "Robot_37"),
            ("杯赛怎么参加", "Robot_45"), ("乱斗开放时间", "Robot_11"), ("怎么买皮肤", "Robot_48"), ("新的一天几点开始", "Robot_42"),
            ("怎么发送消息给好友", "Robot_50"), ("怎么加入队伍", "Robot_12"), ("怎么把棋子放到棋盘上", "Robot_7"),
            ("怎么获得更多", "Helper_Unknown"), ("今天天气怎么样", "Helper_Unknown"),
        ];
        Assert.All(asked, static pair =>
        {
            var isChinese = pair.Question.Any(static sign => sign >= '\u2e80');
            Localization.SetLanguage(isChinese ? LanguageType.ChineseSimplified : LanguageType.English);
            Assert.Equal(Localization.GetText(pair.Answer).Split('|')[^1], new Advisor().Ask(pair.Question).Text);
        });
    }

    [Fact]
    public void HeroesAndSynergiesAreKnownByName()
    {
        Localization.SetLanguage(LanguageType.English);
        Assert.StartsWith("Kettleburn:", new Advisor().Ask("who is kettleburn??").Text);
        Assert.StartsWith("Skyherd:\n2: Its pieces: +16% health\n4: ", new Advisor().Ask("what does skyherd do").Text);
    }

    /// <summary>"Piece" says too little to choose an answer, but enough to offer some.</summary>
    [Fact]
    public void VagueQuestionsLeadToClearOnes()
    {
        Localization.SetLanguage(LanguageType.English);
        var advisor = new Advisor();
        var offered = advisor.Ask("piece").Nearest;
        Assert.Equal(3, offered.Length);
        Assert.All(offered, question => Assert.Empty(advisor.Ask(question).Nearest));
    }

    [Fact]
    public void EveryDoorLeadsSomewhere()
    {
        Assert.All(PreparedAnswers.Doors.Values, door => Assert.NotNull(WindowRegistry.Find(door.Window, ClientCode.Floors)));
    }
}
