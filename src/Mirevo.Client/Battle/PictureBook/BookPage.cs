namespace Mirevo.Client.Battle;

/// <summary>
/// Base of the picture book's pages. Their templates are named like them. Most exist twice, for the lobby and for matches; both are then
/// the same class with another name.
/// </summary>
public abstract class BookPage<T> : UIAttach where T : BookPage<T>
{
    static readonly uint _tab = (uint)typeof(AttachTab).GetField(typeof(T).Name)!.GetRawConstantValue()!;

    public override uint param => _tab;

    public static UIAttach? OpenUI(Node parent) => Create($"UI/Templates/Hall/PicBook/{typeof(T).Name}", true, parent);
}
