/*
 * Gives one kind of button a new place in the order of input. The shop and book buttons are single
 * nodes whose priority is changed, while star buttons belong to the pieces and are registered or
 * unregistered one by one.
 */
namespace Mirevo.Client.Battle;

/// <summary>Decides whether a button can be pressed, and before what.</summary>
public class InputEventPriority : DateSet
{
    public InputObjType ObjType;
    public PriorityType Priority;

    public enum InputObjType { None, Button_Store, Button_ReadBook, Button_StarUp }

    protected override void Apply()
    {
        switch (ObjType)
        {
            // The panel is tested in the guard, so if it is missing no case matches and nothing
            // happens.
            case InputObjType.Button_Store when UIBattleInfoPanel.Instance is { } info:
                InputListenerManager.InputEventChangePriority(info.Button_Store.Node, Priority);
                break;
            case InputObjType.Button_ReadBook when UIBattleInfoPanel.Instance is { } info:
                InputListenerManager.InputEventChangePriority(info.ButtonCD_ReadBook.Node, Priority);
                break;
            case InputObjType.Button_StarUp when UIChessmanInfoShowPresenter.Instance is { } overhead:
                // Reaches the mounts that are in the list now and have a star button. None takes
                // the button's registration away; another priority registers it with the click
                // handler of its own mount.
                foreach (var piece in overhead.ChessmanMount.RoleMountElements)
                    if (piece is UIChessmanMountElement { Button_StarUp.Node: { } star } mount)
                        if (Priority == PriorityType.None)
                            InputListenerManager.UnInputRegister(star);
                        else
                            InputListenerManager.RegisterInputEvent(star,
                                new InputCallback { ClickCallBack = mount.OnClickStar }, Priority);
                break;
        }
    }
}
