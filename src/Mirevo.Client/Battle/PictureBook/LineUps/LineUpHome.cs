/*
 * Each card turns the book above it to a page whose number comes from that book's own Tabs, so
 * both subclasses share the code; with no book above, a click does nothing.
 */
namespace Mirevo.Client.Battle;

/// <summary>Three cards that lead to all line-ups.</summary>
public abstract class LineUpHome<T> : BookPage<T> where T : LineUpHome<T>
{
    InterfaceRecommend? Book => GetAbove<InterfaceRecommend>();

    public void ShowBasics() => Book?.ShowPicUI(Book.Tabs.Basis);

    public void ShowOthers() => Book?.ShowPicUI(Book.Tabs.Latest);

    public void ShowOwn() => Book?.ShowPicUI(Book.Tabs.History);
}

public class UIPicFormationRecommend : LineUpHome<UIPicFormationRecommend>;

public class UIPicBattleFormationRecommend : LineUpHome<UIPicBattleFormationRecommend>;
