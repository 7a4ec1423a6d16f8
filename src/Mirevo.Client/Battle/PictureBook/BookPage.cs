namespace Mirevo.Client.Battle;

/// <summary>
/// Base of the picture book's pages. Their templates are named like them. Most exist twice, for the lobby and for matches; both are then
/// the same class with another name.
/// </summary>
public abstract class BookPage<T> : UIAttach where T : BookPage<T>
{
    static readonly uint _tab = (uint)typeof(AttachTab).GetField(typeof(T).Name)!.GetRawConstantValue()!;

    /// <summary>Recommended line-ups have a folder of their own.</summary>
    static readonly string _template =
        $"UI/Templates/Hall/PicBook/{(typeof(T).Name.Contains("Recommend") ? "PicRecommend/" : "")}{typeof(T).Name}";

    public override uint param => _tab;

    public static UIAttach? OpenUI(Node parent) => Create(_template, true, parent);
}
