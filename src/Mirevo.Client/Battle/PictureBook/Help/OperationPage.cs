namespace Mirevo.Client.Battle;

/// <summary>How to play: a picture and a few sentences for each of the topics in <see cref="OperationTab"/>.</summary>
public abstract class OperationPage<T> : ChapterPage<T> where T : OperationPage<T>
{
    public Text textTitle, textComment;
    public Image picOperation;

    /// <summary>By topic.</summary>
    public Sprite[] Pictures = [];

    protected override string Key => "picBookOperation_";

    protected override int Most => OperationTab.OperationShareChess + 1;

    protected override void Show(string[] chapter)
    {
        (textTitle.Content, textComment.Content) = (chapter[0], string.Join("\n\n", chapter.Skip(1)));
        picOperation.Sprite = Chosen < Pictures.Length ? Pictures[Chosen] : null;
    }
}

public class UIPicOperation : OperationPage<UIPicOperation>;

public class UIPicBattleOperation : OperationPage<UIPicBattleOperation>;
