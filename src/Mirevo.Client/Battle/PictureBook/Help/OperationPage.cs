namespace Mirevo.Client.Battle;

/// <summary>How to play: a moving picture and a few sentences for each of the topics in <see cref="OperationTab"/>.</summary>
public abstract class OperationPage<T> : ChapterPage<T> where T : OperationPage<T>
{
    const int Width = 800, Height = 450;

    /// <summary>By topic.</summary>
    static readonly string[] _films =
    [
        "help_game", "help_pieces", "help_shop", "help_bench", "help_buying", "help_placing", "help_combining", "help_synergies",
        "help_gold", "help_level", "help_locking", "help_refreshing", "help_items", "help_crafting", "help_battle_view", "help_sharing",
    ];

    public Text textTitle, textComment;
    public RawImage picOperation;
    public VideoPlayer Film;

    protected override string Key => "picBookOperation_";

    protected override int Most => OperationTab.OperationShareChess + 1;

    public override void OnTemplateWake()
    {
        base.OnTemplateWake();
        picOperation.Texture = Film.Target = new Target(Width, Height, depth: false) { Name = "help" };
    }

    public override void OnTemplateDestroy() => Film.Target.DestroyNow();

    protected override void Show(string[] chapter)
    {
        (textTitle.Content, textComment.Content) = (chapter[0], string.Join("\n", chapter.Skip(1)));
        Film.Address = _films[Chosen];
        Film.Prepare();
        Film.Play();
    }

    /// <summary>The film ends with the page.</summary>
    protected override void HookEnable()
    {
        if (Film.Address != "")
            Film.Play();
    }
}

public class UIPicOperation : OperationPage<UIPicOperation>;

public class UIPicBattleOperation : OperationPage<UIPicBattleOperation>;
