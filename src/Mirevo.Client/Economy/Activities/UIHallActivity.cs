namespace Mirevo.Client.Economy;

[Pending]
public class UIHallActivity : PendingMenu<UIHallActivity>;
