Console.WriteLine("larkon");
