namespace Mirevo.Client.Social;

/// <summary>A speech bubble in the speaker's style, as large as what is said.</summary>
public class UIBubble : Component
{
    const string DefaultStyle = "bubble_1", DarkStyle = "bubble_2";
    const float Least = 64, AtSides = 44, AboveAndBelow = 30, LineHeight = 34, ExpressionSize = 84, FaceSize = 50,
        AboveText = 8, BelowText = 18;
    const int MostFaces = 8;

    static readonly Color _light = Palette.Of("paper"), _dark = Palette.Of("bark");

    public Image Body;

    /// <summary>A line-up has been opened from a bubble, and whatever is in front of it should go.</summary>
    public static readonly Signal LineupOpened = new();

    /// <summary>The speaker is on the right.</summary>
    public bool IsRight;
    public Text Msgtext;
    public Image Expression;

    /// <summary>Parent of texts and pictures in lines that have both.</summary>
    public RectNode ObjectNode;

    /// <summary>The heroes of a line-up. A press on the bubble opens it.</summary>
    public GridLayout Faces;
    public Node Opener;

    string _lineup = "";

    /// <summary>Fills the bubble and gives it its size.</summary>
    public void Init(in ChatMsgData message, float maxWidth)
    {
        var style = GoodsData.GetGoodsData(message.BubbleId, ITEMTYPE.ChatBubble)?.ModelRes is { Length: > 0 } chosen
            ? chosen : DefaultStyle;
        Body.SetSpriteDynamic(style);
        var letters = style == DarkStyle ? _light : _dark;
        var isCampLine = CampLine.Is(message.Msg);
        Expression.Node.SetActive(message.IsExpression);
        Msgtext.Node.SetActive(!message.IsExpression && !isCampLine);
        ObjectNode.SetActive(isCampLine);
        if (message.IsExpression)
            Expression.SetSpriteDynamic(GoodsData.GetGoodsData(message.ExpressionId,
                ITEMTYPE.Emotion)?.GetSpriteName(eSpriteSizeType.Null));
        else if (isCampLine)
            ContentRow.Fill(ObjectNode, CampLine.Read(message.Msg, letters), letters);
        else
            (Msgtext.Content, Msgtext.Color) = (WordsOf(message), letters);
        ShowLineup(message, maxWidth);
        var size = Measure(message, maxWidth);
        RectNode.SetSize(Axis.Horizontal, isCampLine ? ObjectNode.Size.X + AtSides : size.X);
        RectNode.SetSize(Axis.Vertical, size.Y);
    }

    public Vector2 Measure(in ChatMsgData message, float maxWidth)
    {
        if (message.IsExpression)
            return new Vector2(ExpressionSize + AtSides, ExpressionSize + AboveAndBelow);
        if (CampLine.Is(message.Msg))
            return new Vector2(maxWidth, LineHeight + AboveAndBelow);
        var text = Msgtext.Measure(WordsOf(message), maxWidth - AtSides);
        return new Vector2(Math.Max(Math.Max(Least, text.X), message.recommendBase is null ? 0 : FacesPerRow(maxWidth) * FaceSize)
            + AtSides,
            text.Y + HeightOfFaces(message, maxWidth) + AboveAndBelow);
    }

    public void OnOpen()
    {
        FunctionSkip.OpenUI(OnlineState.InMatch ? "UIBattlePicBook" : "UIHallPicBook", _lineup);
        LineupOpened.Invoke();
    }

    static string WordsOf(in ChatMsgData message) => message.recommendBase is { } lineup
        ? string.IsNullOrEmpty(lineup.name) ? Localization.GetText("Chat_ThisLineup") : Localization.GetText("Chat_Lineup",
            lineup.name, lineup.chessIds.Count)
        : ChatMgr.Instance.GetMsgStateAndTranslator(message.MsgId, out var translated)
        == ChatMsgTranslateState.AlreadyTranslator ? $"{message.Msg}\n{translated}"
        : message.Msg;

    static int FacesPerRow(float maxWidth) => Math.Clamp((int)((maxWidth - AtSides) / FaceSize), 1, MostFaces);

    static float HeightOfFaces(in ChatMsgData message, float maxWidth) =>
        message.recommendBase is { } lineup ? MathF.Ceiling(lineup.Faces().Count() / (float)FacesPerRow(maxWidth)) * FaceSize : 0;

    void ShowLineup(in ChatMsgData message, float maxWidth)
    {
        Msgtext.RectNode.Fill(AtSides / 2, BelowText + HeightOfFaces(message, maxWidth), AtSides / 2, AboveText);
        Faces.Node.SetActive(message.recommendBase is not null);
        Opener.SetActive(message.recommendBase is not null);
        if (message.recommendBase is null)
            return;
        _lineup = message.Msg;
        Faces.ConstraintCount = FacesPerRow(maxWidth);
        ContentRow.Fill(Faces.RectNode, message.recommendBase.Faces(), Color.White);
    }

    protected override void HookWake() => Body.Node.LocalScale = new Vector3(IsRight ? -1 : 1, 1, 1);
}
