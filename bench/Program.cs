// All: dotnet run -c Release --project bench -- --filter '*'
using BenchmarkDotNet.Running;

BenchmarkSwitcher.FromAssembly(typeof(Larkon.Bench.TradePage).Assembly).Run(args);
