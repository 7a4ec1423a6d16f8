namespace Mirevo.Client.Battle;

public enum ComparisonOperator { Less, LessEqual, Equal, GreaterEqual, Greater }
