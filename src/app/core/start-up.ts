import { Injectable, inject } from '@angular/core';
import { ScreenLoop } from './navigation/screen-loop';
import { NavigationService } from './navigation/navigation.service';
import { UserService } from './user/user.service';

@Injectable({ providedIn: 'root' })
export class StartUp {
  private readonly loop = inject(ScreenLoop);
  private readonly navigation = inject(NavigationService);
  private readonly users = inject(UserService);

  run(): void {
    this.users.removeUserInformation();
    this.navigation.go('login');
    this.loop.start();
  }
}
