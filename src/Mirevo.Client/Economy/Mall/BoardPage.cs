using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>A page through which the player looks at a board: from the seat of a match, or at the lobby that belongs to it.</summary>
public abstract class BoardPage<TWindow, TState, TContent> : ContentPage<TWindow, TState, TContent>
    where TWindow : BoardPage<TWindow, TState, TContent>
    where TState : THallState<TState>, new()
{
    const string BattleCamera = "UIHallMallScenePreviewBattle", HallCamera = "UIHallMallScenePreviewHall", Hall = "_Hall";
    const float SwitchPause = 2000;

    /// <summary>Seconds in which a new board settles before it is seen.</summary>
    const float WaitTime = .3f;

    public Text btnChangeSceneTxt;

    GoodsData? _shown;
    bool _isLobby;

    /// <summary>Of a trial card, what it lends.</summary>
    protected abstract GoodsData? Board { get; }

    public void ChangeScene()
    {
        if (Util.OperateCD.IsOperate("ChangeScene", SwitchPause))
            StartRoutine(AreaSwitchRoutine(!_isLobby));
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        BoardBackdrop.Opened.Invoke(true);
        ShowBoard();
    }

    protected override void OnInvisable()
    {
        base.OnInvisable();
        CityRoleCamera.Instance?.SetCameraStatByName(BattleCamera, false);
        CityRoleCamera.Instance?.SetCameraStatByName(HallCamera, false);
        UIBattleAreaSwitch.DestroyInstance();
        BoardBackdrop.Opened.Invoke(false);
    }

    /// <summary>Another board is shown as in a match; who comes back to the same one sees what he saw before.</summary>
    protected void ShowBoard() => UpdateModelPos(_isLobby && _shown == Board);

    IEnumerator AreaSwitchRoutine(bool isLobby)
    {
        yield return Wait.Seconds(UIBattleAreaSwitch.FadeIn());
        UpdateModelPos(isLobby);
        yield return Wait.Seconds(WaitTime);
        UIBattleAreaSwitch.FadeOut();
    }

    void UpdateModelPos(bool isLobby)
    {
        (_isLobby, _shown) = (isLobby, Board);
        btnChangeSceneTxt.Content = Localization.GetText(isLobby ? "Mall_SeeMatch" : "Mall_SeeLobby", true);
        if (Board is not { } board)
            return;
        CityRoleCamera.Instance?.SetCameraStatByName(isLobby ? BattleCamera : HallCamera, false);
        CityRoleCamera.Instance?.SetCameraStatByName(isLobby ? HallCamera : BattleCamera, true);
        BoardBackdrop.Changed.Invoke(isLobby ? board.ModelPath + Hall : board.ModelPath, isLobby);
    }
}
