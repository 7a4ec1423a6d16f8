namespace Mirevo.Client.Battle;

/// <summary>Narrows a list of heroes down to a quality, a race and a class.</summary>
[Until(Stay.Login), ResourceConfig("UI/Templates/Hall/PicBook/UIPopupPicSelection")]
public class UIPopupPicSelection : UIMenu<UIPopupPicSelection>
{
    const int RowsOfAColumn = 14;

    public UISelectionDropdown UIDropdownQuality, UIDropdownRaces, UIDropdownProfessions;

    uint _quality, _race, _class;
    bool _isHall;
    Action<uint, uint, uint>? _done;

    /// <param name="hallState">Offers all heroes, and not those of the match.</param>
    /// <param name="ActionClick">Receives quality, race and class.</param>
    public static void OpenUI(uint curQulity, uint curRace, uint curProfessions, bool hallState, Action<uint, uint, uint>? ActionClick)
    {
        ShowPopup();
        if (!HasInstance)
            return;
        (Instance._isHall, Instance._done) = (hallState, ActionClick);
        Instance.Choose(curQulity, curRace, curProfessions);
    }

    public void OnRest() => Choose(SelectionData.AnyQuality, 0, 0);

    public void OnSure()
    {
        _done?.Invoke(_quality, _race, _class);
        Close();
    }

    void Choose(uint quality, uint race, uint profession)
    {
        (_quality, _race, _class) = (quality, race, profession);
        UIDropdownQuality.InitUI(Options(ChessProperty.CHESS_QUALITY, _quality, SelectionData.CreatQulity,
            value => Has(value, _race, _class), value => Choose(value, _race, _class)));
        UIDropdownRaces.InitUI(Options(ChessProperty.CHESS_RACE, _race, SelectionData.CreatRace,
            value => Has(_quality, value, _class), value => Choose(_quality, value, _class)));
        UIDropdownProfessions.InitUI(Options(ChessProperty.CHESS_PROFESSIONS, _class, SelectionData.CreatProfessions,
            value => Has(_quality, _race, value), value => Choose(_quality, _race, value)));
    }

    /// <summary>Values that no hero has come last.</summary>
    List<SelectionData> Options(uint kind, uint chosen, Func<int, uint, bool, bool, Action<uint>, SelectionData> create,
        Predicate<uint> has, Action<uint> choose)
    {
        List<uint>? values;
        if (_isHall)
            ChessCardResManager.Instance.GetChessCardsPropByType(kind, out values);
        else
            BattleChessCardResManager.Instance.GetChessCardsPropByType(kind, out values);
        return [.. (values ?? []).Select((value, index) => create(index, value, has(value), value == chosen, choose))
            .OrderBy(static option => option.iSort).ThenBy(static option => option.index).Take(RowsOfAColumn)];
    }

    bool Has(uint quality, uint race, uint profession) => _isHall
        ? ChessCardResManager.Instance.GetDatatsByQulityByRaceByProfessions(quality, race, profession, out _, 1)
        : BattleChessCardResManager.Instance.GetDatatsByQulityByRaceByProfessions((int)quality, (int)race, (int)profession, out _, 1);
}
