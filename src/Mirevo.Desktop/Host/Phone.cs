namespace Mirevo.Desktop;

/// <summary>The player's phone, as far as the built-in server is concerned: shows the codes that come for it.</summary>
sealed class Phone
{
    readonly GameServer _server;

    public Phone(GameServer server)
    {
        _server = server;
        Frame.On(FrameStep.Input, Ring);
    }

    void Ring()
    {
        if (_server.Codes.TryDequeue(out var message))
            UIPopupDialog.Open1(Localization.GetText("Host_Message", [message.Number]), Localization.GetText("Host_Code", [message.Code]),
                Localization.GetText("Common_Ok"), null);
    }
}
