/*
 * Keeps the list of items that a gift's recipes can turn through, filled by BeginPages on opening
 * and empty for other sources, so that Turn does nothing there.
 */
namespace Mirevo.Client.Battle;

/// <summary>Turns through what can be made of a gift.</summary>
public partial class UIEquipComposeTreePanel
{
    public Button Button_Pre, Button_Next;

    uint[] _pages = [];
    int _page, _gift;

    public void TurnPagePre() => Turn(-1);

    public void TurnPageNext() => Turn(1);

    void BeginPages(EquipSource source)
    {
        _pages = source.CurState == EquipSource.State.InRoundChoose && UIRoundSelectEquipPanel.Instance is { IsOpen: true } gifts
            ? gifts.GetComposeEquipIDs(source.dragHandlerKey - 1) : [];
        _gift = source.dragHandlerKey - 1;
        // An item that isn't in the list gives -1, which becomes the first page.
        _page = Math.Max(0, Array.IndexOf(_pages, source.Id));
        Button_Pre.Node.SetActive(_pages.Length > 1);
        Button_Next.Node.SetActive(_pages.Length > 1);
    }

    void Turn(int step)
    {
        if (_pages.Length == 0)
            return;
        // Adding the length keeps the remainder from going negative: of 4 pages, a step of -1 from
        // 0 gives 3.
        _page = (_page + step + _pages.Length) % _pages.Length;
        UIRoundSelectEquipPanel.Instance.OnComposeTreeTurnPage(_gift, _pages[_page]);
        Show(new EquipSource(_pages[_page], EquipSource.State.InComposeTree));
    }
}
