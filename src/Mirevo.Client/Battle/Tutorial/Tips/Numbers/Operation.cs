namespace Mirevo.Client.Battle;

/// <summary>A step of arithmetic.</summary>
public struct Operation
{
    public OperatorType Operator;
    public int Number;

    public enum OperatorType { Add, Subtract, Multiply, Divide }

    public readonly int Operate(int input) => Operator switch
    {
        OperatorType.Add => input + Number,
        OperatorType.Subtract => input - Number,
        OperatorType.Multiply => input * Number,
        OperatorType.Divide => Number == 0 ? int.MaxValue : (int)MathF.Round((float)input / Number),
        _ => input,
    };
}
